using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Common;

/// <summary>Who the player is, and on what device.</summary>
[SaveRecord]
public sealed partial class StorageCommon
{
    [ForcesSave] public partial ulong PlayerId { get; set; } // the id on the game server; 0 before the first login
    [ForcesSave] public partial string DeviceId { get; set; } = "";
    [ForcesSave] public partial string Email { get; set; } = ""; // as given in the support form
    [ForcesSave] public partial string FacebookId { get; set; } = ""; // the bound account; empty when none is bound
    public partial string FacebookName { get; set; } = "";
    public partial string FacebookEmail { get; set; } = "";
    public partial string Name { get; set; } = ""; // unused
    [ForcesSave] public partial uint RevenueCount { get; set; } // payments; only the server counts them
    [ForcesSave] public partial ulong RevenueUSDCents { get; set; } // all payments; only the server counts them
    [ForcesSave] public partial ulong LastRevenueTime { get; set; } // ms; only the server sets it
    public partial ulong InstalledAt { get; set; } // time of the first login
    public partial ulong UpdatedAt { get; set; } // ms, of the last local save
    [ForcesSave] public partial string AdjustId { get; set; } = ""; // the device id of the attribution service
    public partial string Adid { get; set; } = ""; // the advertising id read at start
    public partial string Idfa { get; set; } = ""; // the advertising id that the attribution service reports
    public partial string Idfv { get; set; } = ""; // unused
    public partial string Gaid { get; set; } = ""; // unused
    public partial int Platform { get; set; } // a code of the game server
    public partial string Locale { get; set; } = ""; // the language of all texts
    public partial string OrigLocale { get; set; } = ""; // the language found at the first start
    public partial string Country { get; set; } = "";
    public partial string Region { get; set; } = "";
    public partial string TimeZone { get; set; } = "";
    public partial string ResVersion { get; set; } = ""; // the version of the resources in use
    public partial string NaviveVersion { get; set; } = ""; // the program's version code
    public partial string DeviceModel { get; set; } = "";
    public partial string DeviceType { get; set; } = "";
    public partial string DeviceMemory { get; set; } = ""; // in megabytes
    public partial string InviteCode { get; set; } = ""; // as the attribution service reports it
    public partial StorageDictionary<string, string> Abtests { get; } // unused
    public partial string FirebaseInstanceId { get; set; } = ""; // where push messages for this device go
    public partial string AppleAccountId { get; set; } = ""; // the bound account; empty when none is bound
    public partial int AdsPredictUserGroup { get; set; } // the kind of buyer the player is expected to be
    public partial StorageMarketing Marketing { get; }
    public partial bool AdsUserGroupMarketingOverride { get; set; } // the service for player properties has set the group
    public partial StorageActiveData ActiveData { get; }
    public partial long AdCountResetTime { get; set; } // when the watched ads were last set back
    public partial int AdCountStageState { get; set; }
    public partial int AdRewardWatchedCount { get; set; } // rewarded videos since then
    public partial StorageDictionary<string, uint> RemoteGroupIdDatas { get; } // user groups by key
    public partial StorageDictionary<string, StorageConfigHub> ConfigHub { get; } // the remote configuration, by module id
    public partial int CampaignTypeCode { get; set; } // from the user-group configuration
    [ForcesSave, ForcesUpload] public partial StorageDictionary<string, string> Extensions { get; } // emptied when another player logs in
}

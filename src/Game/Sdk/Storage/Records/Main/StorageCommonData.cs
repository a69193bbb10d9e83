using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Main;

/// <summary>Prompts and settings of the player.</summary>
[SaveRecord]
public sealed partial class StorageCommonData
{
    [ForcesSave] public partial int Id { get; set; } // unused
    public partial int Diamond { get; set; } // unused: gems are in StorageCook
    public partial int Coin { get; set; } // unused: coins are in StorageCook
    [ForcesSave] public partial StorageDictionary<string, int> Items { get; } // unused
    [ForcesSave] public partial int Life { get; set; } // unused
    [ForcesSave] public partial int HasFirstLead { get; set; } // unused
    [ForcesSave] public partial bool LikeUs { get; set; } // the prompt was completed
    [ForcesSave] public partial bool RateUs { get; set; } // the prompt was completed
    [ForcesSave] public partial bool ConnectFacebook { get; set; } // completed, or the player has logged in there
    [ForcesSave] public partial string? LastPopupLikeUs { get; set; } // time of the next prompt: "yyyy-MM-dd hh:mm:ss"
    [ForcesSave] public partial string? LastPopupRateUs { get; set; } // time of the next prompt
    [ForcesSave] public partial string? LastPopupConnectFacebook { get; set; } // time of the next prompt
    [ForcesSave] public partial bool AcceptPrivacy { get; set; } // unused
    [ForcesSave] public partial string? InterstialLastShowDay { get; set; } // unused
    [ForcesSave] public partial int InterstitialTodayCounter { get; set; } // unused
    [ForcesSave] public partial string? RewardLastShowDay { get; set; } // unused
    [ForcesSave] public partial int RewardTodayCounter { get; set; } // unused
    [ForcesSave] public partial long StarterPackShowTime { get; set; } // unused
    [ForcesSave] public partial int ShouldShowStarterPack { get; set; } // unused
    [ForcesSave] public partial bool NotifitionOn { get; set; } // local reminders are switched on
    [ForcesSave] public partial bool PurchasedStarterPack { get; set; } // unused
    [ForcesSave] public partial string? PurchasedDailyPackTime { get; set; } // unused
    [ForcesSave, SavedAs("tvRewardLastDay")] public partial string? TVRewardLastDay { get; set; } // when a video was last counted
    [ForcesSave, SavedAs("tvRewardCount")] public partial int TVRewardCount { get; set; } // videos watched on that day
}

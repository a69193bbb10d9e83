/*
 * Exchanges player data with the game server and settles one PlayerPurchaseType from several
 * sources. Init loads the kept Personas before it asks for new ones, so that a failed request
 * still leaves the last known answer in place. After that Update repeats the sync and the upload
 * on two separate timers. The requests are not waited for, so a type is worked out from whatever
 * is known at that moment, and a later round picks up what has arrived since. Revenue outranks a
 * marketing group, which in turn outranks the likelihood flags. The marketing group is kept in
 * StorageCommon, the Personas in the PreferenceStore.
 */
using System.Globalization;
using System.Text.Json;
using Google.Protobuf;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Remote;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Utilities;
using Quillo.Protocol;

namespace Quillo.Game.Net.Players;

/// <summary>Tells the game server what device the player has, and finds out how likely the player is to buy something.</summary>
public sealed class PlayerPropertiesManager : Behaviour, IUpdate
{
    /// <summary>
    /// In seconds, like UploadInterval, since both timers add up Stage.Time.Delta.
    /// </summary>
    private const float SyncInterval = 120;
    private const float UploadInterval = 300;
    private const string PlayerPropertiesKey = "PlayerPropertiesPb";
    private const string CampaignGroups = "campaigns_group";

    /// <summary>
    /// The order decides: the first entry whose flag is on wins, so a player with both the first
    /// and the second flag gets HIGH_POSSIBILITY_TO_PAY. Each name is looked up in the remote
    /// configuration and in the Extras of the Personas.
    /// </summary>
    private static readonly (string Flag, PlayerPurchaseType Type)[] Likelihoods =
    [
        ("purchase_probability_most_likely", PlayerPurchaseType.HIGH_POSSIBILITY_TO_PAY),
        ("purchase_probability_middle", PlayerPurchaseType.LOW_POSSIBILITY_TO_PAY),
        ("purchase_probability_least_likely", PlayerPurchaseType.NO_POSSIBILITY_TO_PAY),
    ];

    private float _syncTimer;
    private float _uploadTimer;
    /// <summary>
    /// Set from the sending of a request until its answer or failure, so that only one is under
    /// way.
    /// </summary>
    private bool _isSyncing;

    public PlayerPurchaseType PlayerPurchaseType { get; private set; }

    /// <summary>The kind of buyer follows from where the player has heard of the game.</summary>
    public bool PlayerPurchaseTypeMarketingOverride => Common is { AdsUserGroupMarketingOverride: true };

    /// <summary>The server has answered once.</summary>
    public bool IsInitialized { get; private set; }

    /// <summary>What the server knew last.</summary>
    public Personas PlayerProperties { get; private set; } = new();

    /// <summary>
    /// Null until the storage is initialised; callers then skip what depends on it and get another
    /// chance at their next call.
    /// </summary>
    private static StorageCommon? Common =>
        Manager<StorageManager>.Instance is { Inited: true } storage ? storage.GetStorage<StorageCommon>() : null;

    /// <summary>Whether the first text contains the second, whatever the case and the blanks.</summary>
    public static bool FuzzyContains(string text, string part) =>
        WithoutBlanks(text).Contains(WithoutBlanks(part), StringComparison.OrdinalIgnoreCase);

    public void Init(Action<bool>? callback = null)
    {
        Load();
        Sync(callback);
        Upload();
        FetchPlayerPurchaseType();
    }

    public void Update()
    {
        _syncTimer += Stage.Time.Delta;
        _uploadTimer += Stage.Time.Delta;
        if (_syncTimer >= SyncInterval)
        {
            _syncTimer = 0;
            Sync();
            FetchPlayerPurchaseType();
            // A payer needs no marketing group. Leaving here also skips the upload check for this
            // frame, but _uploadTimer keeps its value, so an upload that is due goes out in the
            // next one.
            if (PlayerPurchaseType == PlayerPurchaseType.PAID)
                return;
            FetchMarketingOverrides(TakeOver);
        }

        if (_uploadTimer >= UploadInterval)
            ManualUpload();
    }

    /// <summary>Asks what the server knows.</summary>
    /// <param name="callback">Hears at once that nothing is asked while an answer is still to come.</param>
    public void Sync(Action<bool>? callback = null)
    {
        if (_isSyncing)
        {
            callback?.Invoke(false);
            return;
        }

        _isSyncing = true;
        _ = Manager<ChangeableConfig>.Instance.FetchDataAsync();
        Manager<APIManager>.Instance.Send<CGetPersonas, SGetPersonas>(
            new CGetPersonas(),
            answer =>
            {
                // An answer without Personas replaces the old ones with an empty set; only a
                // failed request keeps them.
                PlayerProperties = answer.Personas?.Clone() ?? new Personas();
                Save();
                // Cleared before the callback runs, so that the callback may itself start another
                // Sync.
                _isSyncing = false;
                IsInitialized = true;
                callback?.Invoke(true);
            },
            (_, text, _) =>
            {
                DebugUtil.LogWarning("{0}", text);
                _isSyncing = false;
                callback?.Invoke(false);
            });
    }

    public void ManualUpload()
    {
        // Starts the interval again, so that the next timed upload comes a full 300 seconds after
        // this one.
        _uploadTimer = 0;
        Upload();
    }

    public void Upload()
    {
        if (Common is { } common)
        {
            Manager<APIManager>.Instance.Send<CUpdatePersonas, SUpdatePersonas>(
                new CUpdatePersonas { Personas = Describe(common) }, null, static (_, text, _) => DebugUtil.LogWarning("{0}", text));
        }
    }

    /// <summary>Whoever has paid is a payer for ever. For all others it goes by where they come from, or by what is expected of them.</summary>
    public void FetchPlayerPurchaseType()
    {
        if (Common is { } common)
        {
            // Takes the stored group as a starting point, only while nothing better is known; the
            // checks below may still replace it.
            if (PlayerPurchaseType == PlayerPurchaseType.UNKNOWN)
                PlayerPurchaseType = (PlayerPurchaseType)common.AdsPredictUserGroup;
            // Must stay ahead of the other sources: a single cent of revenue makes the player
            // PAID, whatever group or flag is set.
            if (common.RevenueUSDCents > 0)
            {
                PlayerPurchaseType = PlayerPurchaseType.PAID;
                return;
            }

            // Once TakeOver has stored a group, the flags below are no longer consulted for this
            // player.
            if (common is { AdsUserGroupMarketingOverride: true, AdsPredictUserGroup: > 0 })
            {
                PlayerPurchaseType = (PlayerPurchaseType)common.AdsPredictUserGroup;
                return;
            }
        }

        if (!Manager<FirebaseState>.Instance.Initialized)
            return;
        var config = Manager<ChangeableConfig>.Instance;
        _ = config.FetchDataAsync();
        // Either source is enough to switch a flag on. Without a match the default tuple has a
        // null Flag, and the type stays as it was.
        var expected = Likelihoods.FirstOrDefault(likelihood => config.GetRemoteStringValue(likelihood.Flag).ToBool() || IsExpected(likelihood.Flag));
        if (expected.Flag is not null)
            PlayerPurchaseType = expected.Type;
    }

    /// <summary>Looks up what is expected of players who have come by the same campaign.</summary>
    /// <param name="callback">Hears <see cref="PlayerPurchaseType.UNKNOWN"/> when nobody knows.</param>
    public void FetchMarketingOverrides(Action<PlayerPurchaseType> callback)
    {
        // Without storage or a campaign there is nothing to look up, so the callback runs at once,
        // before this method returns.
        if (Common?.Marketing.Campaign is not { Length: > 0 } campaign)
        {
            callback(PlayerPurchaseType.UNKNOWN);
            return;
        }

        Manager<APIManager>.Instance.Send<CGetConfig, SGetConfig>(
            new CGetConfig { Route = CampaignGroups },
            answer => callback(FindGroup(answer.Config?.Json ?? "", campaign)),
            (_, text, _) =>
            {
                DebugUtil.LogWarning("{0}", text);
                callback(PlayerPurchaseType.UNKNOWN);
            });
    }

    /// <summary>The game server says it in what it knows of the player.</summary>
    private bool IsExpected(string flag) => PlayerProperties.Extras.TryGetValue(flag, out var value) && value.ToBool();

    /// <summary>
    /// Goes through the properties in document order and takes the first whose name occurs in the
    /// campaign and whose value is a whole number of at least 1. For the campaign "US Summer 01", a
    /// property "ussummer" with 2 or "2" gives the type with number 2; with 0 or a text it is
    /// passed over and the search goes on.
    /// </summary>
    private static PlayerPurchaseType FindGroup(string json, string campaign)
    {
        if (json.Length == 0)
            return PlayerPurchaseType.UNKNOWN;
        using var groups = JsonDocument.Parse(json);
        foreach (var group in groups.RootElement.EnumerateObject().Where(group => FuzzyContains(campaign, group.Name)))
        {
            if (int.TryParse(group.Value.ToString(), CultureInfo.InvariantCulture, out var type) && type >= 1)
                return (PlayerPurchaseType)type;
        }

        return PlayerPurchaseType.UNKNOWN;
    }

    private static string WithoutBlanks(string text) => string.Concat(text.Where(static letter => !char.IsWhiteSpace(letter)));

    /// <summary>
    /// Built anew for each upload, so that a changed language, network or account binding reaches
    /// the server with the next one.
    /// </summary>
    private static Personas Describe(StorageCommon common) => new()
    {
        PlayerId = common.PlayerId,
        PlayerType = Manager<AccountManager>.Instance.HasBindFacebook ? 1u : 0,
        Platform = "android",
        InstalledAt = common.InstalledAt,
        DeviceMemory = DeviceHelper.GetTotalMemory().ToString(CultureInfo.InvariantCulture),
        DeviceModel = DeviceHelper.GetDeviceModel(),
        DeviceType = DeviceHelper.GetDeviceType(),
        DeviceOsVersion = DeviceHelper.GetOSName(),
        DeviceLanguage = DeviceHelper.GetLanguage(),
        NetworkType = $"{DeviceHelper.GetNetworkStatus()}",
        ClientVersion = common.NaviveVersion,
        Country = common.Country,
        ResVersion = common.ResVersion,
        DeviceId = common.DeviceId,
        Email = common.Email,
        FacebookEmail = common.FacebookEmail,
        FacebookName = common.FacebookName,
        FacebookId = common.FacebookId,
    };

    private void TakeOver(PlayerPurchaseType type)
    {
        // The type is checked again on arrival because the player may have become PAID while the
        // request was under way.
        if (type < PlayerPurchaseType.PAID || PlayerPurchaseType == PlayerPurchaseType.PAID)
            return;
        PlayerPurchaseType = type;
        if (Common is not { } common)
            return;
        // The number and the switch belong together: FetchPlayerPurchaseType uses the stored group
        // ahead of the flags only when both are set.
        common.AdsPredictUserGroup = (int)type;
        common.AdsUserGroupMarketingOverride = true;
    }

    private void Load()
    {
        var kept = Manager<PreferenceStore>.Instance.GetString(PlayerPropertiesKey);
        if (kept.Length == 0)
            return;
        try
        {
            // Damaged Base64 or damaged protobuf data is only logged. The assignment is then not
            // reached, and PlayerProperties stays empty until the server answers.
            PlayerProperties = Personas.Parser.ParseFrom(Convert.FromBase64String(kept));
        }
        catch (Exception damage) when (damage is FormatException or InvalidProtocolBufferException)
        {
            DebugUtil.LogWarning("What the server knew of the player can't be read: {0}", damage.Message);
        }
    }

    private void Save() =>
        Manager<PreferenceStore>.Instance.SetString(PlayerPropertiesKey, Convert.ToBase64String(PlayerProperties.ToByteArray()));
}

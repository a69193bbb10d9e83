using Quillo.Engine;
using Quillo.Game.Sdk.Plugins;

namespace Quillo.Game.Analytics;

/// <summary>Where the SDK below the game reports what it does. It stays on this machine: in the local record, and the latest here.</summary>
public sealed class BIManager
{
    private const int Capacity = 500;

    private static readonly Dictionary<string, ThirdPartyTracking> ThirdParties = new ThirdPartyTracking[]
    {
        new("rvdidrewardstage1", "rv-15"),
        new("rvdidrewardstage2", "rv-20"),
        new("rvdidrewardstage3", "rv-30"),
        new("rvdidrewardstage4", "rv-50"),
    }.ToDictionary(row => row.EventName);

    private readonly Queue<CommonGameEvent> _events = new();

    public IReadOnlyCollection<CommonGameEvent> CommonEvents => _events;

    private static IEventRecord? Record => Stage.Current.Services.Find<IEventRecord>();

    /// <summary>Which outside services count an event too; null for none.</summary>
    public static ThirdPartyTracking? GetThirdPartyTrackingConfig(string eventName) =>
        ThirdParties.GetValueOrDefault(eventName.Replace("_", "", StringComparison.Ordinal).ToLowerInvariant());

    /// <summary>Something went wrong that the game can live with.</summary>
    /// <param name="failure">What is at the bottom of it.</param>
    /// <param name="request">The request to the game server in which it happened.</param>
    public void SendException(Exception failure, string request) =>
        Stage.Current.Log.Warn($"{request}: {failure.GetType().Name}, {failure.Message}");

    public void SendCommonGameEvent(CommonGameEventType type, params string[] parameters)
    {
        if (_events.Count == Capacity)
            _events.Dequeue();
        _events.Enqueue(new CommonGameEvent(type, parameters));

        // Whoever has the address for messages could write to the player.
        var isSecret = type == CommonGameEventType.COMMON_GAME_EVENT_TYPE_FIREBASE_ID_UPDATED;
        Record?.Write("common", $"{type}", ("parameters", isSecret ? null : string.Join(", ", parameters)));
    }

    /// <param name="type">What has become of an ad.</param>
    /// <param name="placement">Where in the game.</param>
    /// <param name="reason">Why it may not show, if so.</param>
    public void SendCommonMonetizationAdEvent(
        CommonMonetizationAdEventType type,
        string placement,
        CommonMonetizationAdEventFailedReason reason = CommonMonetizationAdEventFailedReason.COMMON_MONETIZATION_EVENT_REASON_AD_NONE) =>
        Record?.Write("ads", $"{type}", ("placement", placement), ("reason", reason == 0 ? null : $"{reason}"));

    /// <summary>Reports a step of a purchase. No receipt stands in the record.</summary>
    public void SendIapStep(IapStep step, string productId, string paymentId, string transactionId, string data) => Record?.Write(
        "payments", $"{step}", ("product", productId), ("payment", paymentId), ("transaction", transactionId), ("data", data));

    /// <summary>Keeps what was reported safe now, before something that may end the game.</summary>
    public void LocalBackupImmediately() => Record?.Flush();

    /// <summary>Passes an event on to the outside services that count it too.</summary>
    public void OnThirdPartyTracking(string eventName)
    {
        if (GetThirdPartyTrackingConfig(eventName) is not { } row)
            return;
        var sdk = Manager<SDK>.Instance;
        if (row.EnableFirebase)
            sdk.FirebasePlugin?.TrackEvent(eventName);
        if (row.EnableAdjust && row.AdjustEventToken.Length > 0)
            sdk.AdjustPlugin?.TrackEvent(eventName, 0, "{}");
        if (row.EnableFacebook && Stage.Current.Services.Find<ISocialNetwork>() is { IsInitialized: true } network)
            network.LogEvent(eventName);
    }
}

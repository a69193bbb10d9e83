using System.Diagnostics;
using Quillo.Engine;
using Quillo.Game.Analytics.Sending;
using Quillo.Protocol;

namespace Quillo.Game.Analytics;

/// <summary>Where the SDK below the game reports what it does. It goes the same ways as what <see cref="QuilloBI"/> reports.</summary>
public sealed class BIManager
{
    private const int Capacity = 500;
    private const int MaxErrorsInWindow = 11;
    private const double ErrorWindow = 10;
    private const int MaxCauses = 3;

    private static readonly Dictionary<string, ThirdPartyTracking> ThirdParties = new ThirdPartyTracking[]
    {
        new("rvdidrewardstage1", "rv-15"),
        new("rvdidrewardstage2", "rv-20"),
        new("rvdidrewardstage3", "rv-30"),
        new("rvdidrewardstage4", "rv-50"),
    }.ToDictionary(row => row.EventName);

    private readonly Queue<CommonGameEvent> _events = new();
    private double _errorWindowEnd;
    private int _errorsInWindow;

    public IReadOnlyCollection<CommonGameEvent> CommonEvents => _events;

    private static IEventRecord? Record => Stage.Current.Services.Find<IEventRecord>();

    private static IEventSender? Sender => Stage.Current.Services.Find<IEventSender>();

    /// <summary>Which outside services count an event too; null for none.</summary>
    public static ThirdPartyTracking? GetThirdPartyTrackingConfig(string eventName) =>
        ThirdParties.GetValueOrDefault(eventName.Replace("_", "", StringComparison.Ordinal).ToLowerInvariant());

    /// <summary>Something went wrong that the game can live with.</summary>
    /// <param name="failure">What has happened, with what is behind it.</param>
    /// <param name="request">The request to the game server in which it happened; empty for none.</param>
    public void SendException(Exception failure, string request = "")
    {
        // A server that can't be reached would get a report about each report that does not reach it.
        if (request == nameof(CSendEvents))
            return;
        var cause = failure;
        for (var depth = 0; cause is not null && depth <= MaxCauses; depth++, cause = cause.InnerException)
        {
            Tell(cause);
            SendErrorEvent(cause.GetType().Name, cause.Message, request, cause.StackTrace);
        }
    }

    /// <summary>Reports a mistake. One that happens again and again is reported a few times.</summary>
    public void SendErrorEvent(string name, string message, string request = "", string? stack = null)
    {
        var now = Stage.Current.Time.RealNow;
        if (now >= _errorWindowEnd)
        {
            _errorWindowEnd = now + ErrorWindow;
            _errorsInWindow = 0;
        }

        if (++_errorsInWindow > MaxErrorsInWindow)
            return;
        var happened = new BiEventCommon.Types.ErrorEvent { Errname = name, LogType = "Exception", Errmsg = message, Protocol = request };
        if (!string.IsNullOrEmpty(stack))
            happened.Stacks.AddRange(stack.Split('\n'));
        Sender?.Add(new BiEventCommon { ErrorEvent = happened });
        Record?.Write("errors", name, ("message", message), ("request", request));
    }

    public void SendCommonGameEvent(CommonGameEventType type, params string[] parameters)
    {
        if (_events.Count == Capacity)
            _events.Dequeue();
        _events.Enqueue(new CommonGameEvent(type, parameters));

        // Whoever has the address for messages could write to the player.
        var told = type == CommonGameEventType.COMMON_GAME_EVENT_TYPE_FIREBASE_ID_UPDATED ? [] : parameters;
        Sender?.Add(new BiEventCommon { GameEvent = new BiEventCommon.Types.CommonGameEvent { Type = (int)type, Parameters = { told } } });
        Record?.Write("common", $"{type}", ("parameters", string.Join(", ", told)));
    }

    /// <param name="type">What has become of an ad.</param>
    /// <param name="placement">Where in the game.</param>
    /// <param name="reason">Why it may not show, if so.</param>
    public void SendCommonMonetizationAdEvent(
        CommonMonetizationAdEventType type,
        string placement,
        CommonMonetizationAdEventFailedReason reason = CommonMonetizationAdEventFailedReason.COMMON_MONETIZATION_EVENT_REASON_AD_NONE)
    {
        Sender?.Add(new BiEventCommon
        {
            MonetizationAdEvent = new BiEventCommon.Types.CommonMonetizationAdEvent { Type = (int)type, Placement = placement, Reason = (int)reason },
        });
        Record?.Write("ads", $"{type}", ("placement", placement), ("reason", reason == 0 ? null : $"{reason}"));
    }

    /// <summary>Reports a step of a purchase. No receipt stands in the report.</summary>
    public void SendIapStep(IapStep step, string productId, string paymentId, string transactionId, string data)
    {
        Sender?.Add(new BiEventCommon
        {
            IapDetail = new BiEventCommon.Types.IapDetail
            {
                IapStep = (int)step,
                ProductId = productId,
                PaymentId = paymentId,
                TransactionId = transactionId,
                Data = data,
            },
        });
        Record?.Write("payments", $"{step}", ("product", productId), ("payment", paymentId), ("transaction", transactionId), ("data", data));
    }

    /// <summary>Keeps what was reported safe now, before something that may end the game.</summary>
    public void LocalBackupImmediately()
    {
        Sender?.Backup();
        Record?.Flush();
    }

    /// <summary>Players' logs stay short.</summary>
    [Conditional("DEBUG")]
    private static void Tell(Exception cause) =>
        Stage.Current.Log.Warn($"Error Type: {cause.GetType().Name} , Msg : {cause.Message}\n Stack : {cause.StackTrace}");
}

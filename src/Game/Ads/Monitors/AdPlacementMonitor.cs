/*
 * Turns a polled state into an event: Check compares whether the offer can be used now with what
 * the last check found, and sends only on the change from no to yes. Bind adds the component to a
 * button and fills in its placement and custom check, while creation and destruction sign it on
 * and off at AdLogicManager. Subclasses supply the event and a condition of their own.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Ads.Monitors;

/// <summary>Watches a button that offers an ad, and reports each time it comes into view and could be pressed.</summary>
public abstract class AdPlacementMonitor : Behaviour, IAdPlacementMonitor
{
    private const double SecondsBetweenChecks = 0.1;

    private Func<bool>? _customCheck;
    private bool _validShould;
    private double _lastCheckTime = double.NegativeInfinity;

    protected string PlacementId { get; private set; } = "";

    protected abstract CommonMonetizationAdEventType ShouldDisplay { get; }

    public bool Check()
    {
        // A call within 0.1 seconds returns before the state is touched, so no change is lost,
        // only seen later.
        if (Stage.Time.RealNow - _lastCheckTime <= SecondsBetweenChecks)
            return false;
        _lastCheckTime = Stage.Time.RealNow;
        var wasShown = _validShould;
        // A missing custom check gives null, which passes; only false blocks. IsAllowed and the
        // custom check run only when the button is enabled, interactable and active.
        _validShould = PlacementId.Length > 0 && Object.Get<Button>() is { Interactable: true, Enabled: true } && Object.ActiveInTree
            && IsAllowed() && _customCheck?.Invoke() != false;
        if (wasShown || !_validShould)
            return false;
        Manager<BIManager>.Instance.SendCommonMonetizationAdEvent(ShouldDisplay, PlacementId);
        return true;
    }

    protected static void Bind<T>(SceneObject button, string placementId, Func<bool>? customCheck)
        where T : AdPlacementMonitor, new()
    {
        // A second call leaves the first monitor with its placement and check unchanged.
        if (button.Get<T>() is not null)
        {
            DebugUtil.LogError("{0} watches an offer already.", button.Name);
            return;
        }

        var monitor = button.Add<T>();
        monitor.PlacementId = placementId;
        monitor._customCheck = customCheck;
        if (placementId.Length == 0)
            DebugUtil.LogError("The offer on {0} has no placement.", button.Name);
        if (button.Get<Button>() is null)
            DebugUtil.LogError("{0} is no button.", button.Name);
    }

    protected abstract bool IsAllowed();

    protected override void OnCreated() => Manager<AdLogicManager>.Instance.RegisterPlacementMonitor(this);

    protected override void OnDestroyed() => Manager<AdLogicManager>.Instance.UnregisterPlacementMonitor(this);
}

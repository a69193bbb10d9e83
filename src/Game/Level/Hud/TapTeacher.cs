/*
 * Points a hand at the device that the planner would use next, in the first level only and until
 * it has been passed. Init decides whether there is a planner; Update asks it at short intervals
 * and passes the device to Point, which moves or hides the hand. OnGameEvent listens for touches
 * and remembers the kinds already learned, which Update then no longer points at.
 */
using Quillo.Engine.Objects;
using Quillo.Game.App.Events;
using Quillo.Game.Level.Devices;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Robot;
using Quillo.Game.UI;

namespace Quillo.Game.Level.Hud;

/// <summary>
/// Teaches the first level without a word: a hand taps what a good player would tap now, until the player has done each
/// kind of tap once.
/// </summary>
public sealed class TapTeacher : Behaviour, IUpdate
{
    private const int FirstLevel = 1011;
    private const float SecondsBetweenLooks = 0.2f;

    private readonly HashSet<string> _known = [];
    private LevelCollection _level = null!;
    private KitchenPlanner? _planner;
    private SceneObject? _hand;
    private BaseComponent? _shown;
    private float _untilLook;

    public void Init(LevelCollection level)
    {
        _level = level;
        _known.Clear();
        // A null planner switches the teaching off, since Update returns at once.
        _planner = level.LevelId == FirstLevel && !CommonUtils.IsPassedLevel(FirstLevel) ? new KitchenPlanner(level) : null;
        _hand = Object.Find("Hand");
        Point(null);
    }

    public void Update()
    {
        if (_planner is null)
            return;
        _untilLook -= Stage.Time.Delta;
        if (_untilLook > 0)
            return;
        _untilLook = SecondsBetweenLooks;
        // A paused game gives no next device, so the hand disappears until play goes on.
        var next = _level.SceneFsmGame.IsPause ? null : _planner.Next()?.Device;
        Point(next is not null && _known.Contains(KindOf(next)) ? null : next);
    }

    protected override void OnEnabled() => Manager<EventDispatcher>.Instance.AddEventListener(GuideGameEvent.Name, OnGameEvent);

    protected override void OnDisabled() => Manager<EventDispatcher>.Instance.RemoveEventListener(GuideGameEvent.Name, OnGameEvent);

    /// <summary>All pans are one thing to learn.</summary>
    private static string KindOf(BaseComponent device) => device.Name.TrimEnd('0', '1', '2', '3', '4', '5', '6', '7', '8', '9');

    private void OnGameEvent(BaseEvent raised)
    {
        // Only a touch on the area that the hand shows counts as learned; taps elsewhere leave the
        // lesson open.
        if (raised is GuideGameEvent { GuideEventType: GGEventTypeEnum.TouchArea } touch && touch.ParamId == _shown?.BaseAreaId)
            _known.Add(KindOf(_shown));
    }

    private void Point(BaseComponent? device)
    {
        // The same device needs no new placing, but null always goes through, so that Init hides
        // the hand even when nothing was shown before.
        if (_shown == device && device is not null)
            return;
        _shown = device;
        _hand?.SetActive(device is not null);
        if (device is not null && _hand is not null && TapZones.Find(_level, device) is { } middle)
            _hand.Transform.Position = middle;
    }
}

using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Game.Analytics;
using Quillo.Game.Level;

namespace Quillo.Game.Activities.Windows;

/// <summary>
/// Shows what the player would lose by leaving a level. It is opened with an action for players who would rather go on, which may
/// be null, one for who leaves, the level, and what reports call the loss. Its template holds an EventWarning. What would
/// be lost may be an object called "Loss": it plays "cheer" when the player stays, and "blow" when they leave.
/// </summary>
public abstract class EventWarningWindow : EventWindow
{
    private Action? _goBack;
    private Action _giveUp = null!;
    private string _loss = "";
    private bool _isDecided;

    protected LevelCollection Level { get; private set; } = null!;

    /// <summary>Whoever steps back stays.</summary>
    public override bool OnBack()
    {
        Decide(OpsEventAction.QuitNo, "cheer", () => _goBack?.Invoke());
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "StayButton", _ => OnBack());
        BindEvent(Root + "LeaveButton", _ => Decide(OpsEventAction.QuitYes, "blow", _giveUp));
    }

    protected override void OnOpenWindow(object[] arguments) =>
        (_goBack, _giveUp, Level, _loss) = ((Action?)arguments[0], (Action)arguments[1], (LevelCollection)arguments[2], (string)arguments[3]);

    /// <summary>Shows what becomes of the things at stake.</summary>
    /// <param name="motion">"cheer" or "blow".</param>
    /// <returns>Seconds that it takes.</returns>
    protected virtual float ShowDecision(string motion) =>
        FindObj(Root + "Loss")?.Get<Animator>() is { } loss && loss.Play(motion) ? loss.LengthOf(motion) : 0;

    private void Decide(OpsEventAction decision, string motion, Action next)
    {
        if (_isDecided)
            return;
        _isDecided = true;
        Event.Report(decision, $"{Level.ReportedId}", _loss);
        if (ShowDecision(motion) is > 0 and var seconds)
            Object.After(seconds, () => Close(next));
        else
            Close(next);
    }
}

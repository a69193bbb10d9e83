using Quillo.Game.Analytics;
using Quillo.Game.Level;

namespace Quillo.Game.Activities.Windows;

/// <summary>
/// Shows what the player would lose by leaving a level. It is opened with an action for who would rather go on, which may
/// be null, one for who leaves, the level, and what reports call the loss. Its template holds an EventWarning.
/// </summary>
public abstract class EventWarningWindow : EventWindow
{
    private Action? _goBack;
    private Action _giveUp = null!;
    private string _loss = "";

    protected LevelCollection Level { get; private set; } = null!;

    /// <summary>Who steps back stays.</summary>
    public override bool OnBack()
    {
        Event.Report(OpsEventAction.QuitNo, $"{Level.ReportedId}", _loss);
        Close(() => _goBack?.Invoke());
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "StayButton", _ => OnBack());
        BindEvent(Root + "LeaveButton", _ => OnClickLeave());
    }

    protected override void OnOpenWindow(object[] arguments) =>
        (_goBack, _giveUp, Level, _loss) = ((Action?)arguments[0], (Action)arguments[1], (LevelCollection)arguments[2], (string)arguments[3]);

    private void OnClickLeave()
    {
        Event.Report(OpsEventAction.QuitYes, $"{Level.ReportedId}", _loss);
        Close(_giveUp);
    }
}

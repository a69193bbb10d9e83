namespace Quillo.Game.Activities.Windows;

/// <summary>
/// Shows what the player would lose by leaving a level. It is opened with an action for who would rather go on, which may
/// be null, and one for who leaves. Its template holds an EventWarning.
/// </summary>
public abstract class EventWarningWindow : EventWindow
{
    private Action? _goBack;
    private Action _giveUp = null!;

    /// <summary>Who steps back stays.</summary>
    public override bool OnBack()
    {
        Close(() => _goBack?.Invoke());
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "StayButton", _ => OnBack());
        BindEvent(Root + "LeaveButton", _ => Close(_giveUp));
    }

    protected override void OnOpenWindow(object[] arguments) => (_goBack, _giveUp) = ((Action?)arguments[0], (Action)arguments[1]);
}

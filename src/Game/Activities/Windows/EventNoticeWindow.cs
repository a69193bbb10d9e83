namespace Quillo.Game.Activities.Windows;

/// <summary>Tells that an event has come. Its template holds an EventNotice.</summary>
public abstract class EventNoticeWindow : EventWindow
{
    /// <summary>The best that can be won, up to three things.</summary>
    protected abstract IEnumerable<(int Id, int Count)> Prizes { get; }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => Close());
        BindEvent(Root + "Button", _ => Close(GoOn));
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        RewardCells.ShowAll(GetItem(Root + "Board/Prizes")!, Prizes);
        ShowTime(Root + "Board/Timer");
    }

    /// <summary>The player wants to know more, or to play at once.</summary>
    protected abstract void GoOn();
}

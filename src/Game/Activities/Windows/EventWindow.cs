using Quillo.Engine.Text;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Windows;

/// <summary>A window of an event. Its template has one of the frames for events, called "Root".</summary>
public abstract class EventWindow : UIWindowController
{
    protected const string Root = "Root/";

    /// <summary>Runs when the player has closed the window, but not when it leads them somewhere else.</summary>
    public Action? Closed { get; set; }

    protected abstract ActivityEntityBaseModel Event { get; }

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected void Close() => Leave(GetItem("Root"), closed: Closed);

    /// <summary>Closes the window, and goes on with something else.</summary>
    protected void Close(Action next) => Leave(GetItem("Root"), closed: next);

    /// <summary>Lets a timer count down to the event's end. Once that is there, the window has nothing to offer any more.</summary>
    protected void ShowTime(string timer) => Manager<SecondClock>.Instance.Follow(Object, () =>
    {
        GetItem<Label>(timer + "/Text")!.Text =
            Event.IsActivityInReward ? Event.GetActivityRewardLeftTimeString() : Event.GetActivityLeftTimeString();
        if (Event.GetActivityLeftTime() == 0 && !Event.IsActivityInReward)
            OnEventEnded();
    });

    /// <summary>Called every second from the event's end on.</summary>
    protected virtual void OnEventEnded() => Close();
}

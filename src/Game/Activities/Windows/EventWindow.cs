using Microsoft.Xna.Framework;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Windows;

/// <summary>A window of an event. Its template has one of the frames for events, called "Root".</summary>
public abstract class EventWindow : UIWindowController
{
    protected const string Root = "Root/";

    /// <summary>In milliseconds.</summary>
    protected const long LastMinutes = 30 * 60 * 1000;

    private static readonly Color LastMinutesColor = new(0xFF, 0x5B, 0x5B);

    /// <summary>Runs when the player has closed the window, but not when it leads them somewhere else.</summary>
    public Action? Closed { get; set; }

    protected abstract ActivityEntityBaseModel Event { get; }

    /// <summary>Milliseconds until there is nothing to do here any more.</summary>
    protected virtual long TimeLeft => Event.IsActivityInReward ? Event.GetActivityRewardLeftTime() : Event.GetActivityLeftTime();

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected void Close() => Leave(GetItem("Root"), closed: Closed);

    /// <summary>Closes the window, and goes on with something else.</summary>
    protected void Close(Action next) => Leave(GetItem("Root"), closed: next);

    /// <summary>
    /// Lets a timer count down to the event's end, the last minutes in red. Once that is there, the window has nothing to
    /// offer any more.
    /// </summary>
    protected void ShowTime(string timer)
    {
        var text = GetItem<Label>(timer + "/Text")!;
        Manager<SecondClock>.Instance.Follow(Object, () =>
        {
            text.Text = CommonUtils.FormatLongToTimeStr(TimeLeft);
            if (TimeLeft < LastMinutes)
                text.Color = LastMinutesColor;
            if (TimeLeft == 0)
                OnEventEnded();
        });
    }

    /// <summary>Called every second from the event's end on.</summary>
    protected virtual void OnEventEnded() => Close();
}

using Microsoft.Xna.Framework;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Game.Activities.Windows;

/// <summary>A window of an event. Its template has one of the frames for events, called "Root".</summary>
public abstract class EventWindow : UIWindowController
{
    protected const string Root = "Root/";

    /// <summary>In milliseconds.</summary>
    protected const long LastMinutes = 30 * 60 * 1000;

    private static readonly Color LastMinutesColor = new(0xFF, 0x5B, 0x5B);

    private bool _isForRewards;

    /// <summary>Runs when the player has closed the window, but not when it leads them somewhere else.</summary>
    public Action? Closed { get; set; }

    protected abstract ActivityEntityBaseModel Event { get; }

    /// <summary>
    /// Milliseconds until there is nothing to do here any more. A window that was opened while the event ran is about playing, and
    /// does not go on with the time for rewards.
    /// </summary>
    protected virtual long TimeLeft => _isForRewards ? Event.GetActivityRewardLeftTime() : Event.GetActivityLeftTime();

    /// <summary>The player is on the way into a level, which they have begun in time.</summary>
    protected bool IsPlaying { get; set; }

    /// <summary>What the player reads when it ends before their eyes.</summary>
    protected virtual string EndText => Event is { IsBegun: true } and IPrizeEvent ? "&key.UI_activity_ended_notice" : "&key.UI_activity_over";

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected void Close() => Leave(GetItem("Root"), closed: Closed);

    /// <summary>Closes the window, and goes on with something else.</summary>
    protected void Close(Action next) => Leave(GetItem("Root"), closed: next);

    /// <summary>Lets a window go that is only for those who play on. What lies behind it tells that the event is over.</summary>
    protected void LeaveWithEvent() => LeaveWithEvent(Closed);

    /// <param name="next">Runs when it has gone.</param>
    protected void LeaveWithEvent(Action? next) => Manager<SecondClock>.Instance.Follow(Object, () =>
    {
        if ((Event.ManualEnd || Event.GetActivityLeftTime() == 0) && !IsPlaying && !Manager<UIManager>.Instance.IsVeiled(this))
            Leave(GetItem("Root"), closed: next);
    });

    /// <summary>Opens what comes behind the window. When there is nothing, the player is done with it.</summary>
    protected void GoOn(Func<Action?, bool> open)
    {
        if (!open(Closed))
            Closed?.Invoke();
    }

    /// <summary>
    /// Lets a timer count down to the event's end, the last minutes in red. Once that is there, the window has nothing to
    /// offer any more.
    /// </summary>
    protected void ShowTime(string timer)
    {
        _isForRewards = Event.IsActivityInReward;
        var text = GetItem<Label>(timer + "/Text")!;
        var usualColor = text.Color;
        Manager<SecondClock>.Instance.Follow(Object, () =>
        {
            text.Text = TimeLeft > 0 ? CommonUtils.FormatLongToTimeStr(TimeLeft) : "&key.UI_common_ended";
            text.Color = TimeLeft < LastMinutes ? LastMinutesColor : usualColor;
            if (TimeLeft == 0)
                OnEventEnded();
        });
    }

    /// <summary>Called every second from the event's end on.</summary>
    protected virtual void OnEventEnded() => TellEnd();

    /// <summary>The event has ended while the player lost a level of it: the board says that, and cheers nobody on.</summary>
    /// <param name="text">The middle of the board is free for it.</param>
    /// <param name="cheer">What else stands there.</param>
    protected static void ShowEnd(Label text, SceneObject cheer)
    {
        cheer.SetActive(false);
        text.Text = "&key.UI_activity_over";
        text.Transform.AnchoredPosition = Vector2.Zero;
    }

    /// <summary>Closes the window, and the player reads why. Nothing disappears below another window.</summary>
    protected void TellEnd() => TellEnd(Closed);

    /// <param name="next">Runs when the player has read it.</param>
    protected void TellEnd(Action? next)
    {
        if (!Manager<UIManager>.Instance.IsVeiled(this))
            Close(() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = EndText, HasCloseButton = false }, next));
    }
}

using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities;

/// <summary>A window of an event. Its template has an EventFrame called "Root".</summary>
public abstract class EventWindow : UIWindowController
{
    protected const string Root = "Root/";

    /// <summary>Runs when the player has closed the window, but not when it leads them somewhere else.</summary>
    public Action? Closed { get; set; }

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected void Close() => Leave(GetItem("Root"), closed: Closed);

    /// <summary>Closes the window, and goes on with something else.</summary>
    protected void Close(Action next) => Leave(GetItem("Root"), closed: next);

    /// <summary>Lets a timer count down to the event's end. Once that is there, the window has nothing to offer any more.</summary>
    protected void ShowTime(string timer, ActivityEntityBaseModel activity) => Manager<SecondClock>.Instance.Follow(Object, () =>
    {
        GetItem<Label>(timer + "/Text")!.Text =
            activity.IsActivityInReward ? activity.GetActivityRewardLeftTimeString() : activity.GetActivityLeftTimeString();
        if (activity.GetActivityLeftTime() == 0 && !activity.IsActivityInReward)
            OnEventEnded();
    });

    /// <summary>Called every second from the event's end on.</summary>
    protected virtual void OnEventEnded() => Close();

    /// <summary>Shows a reward on something that has an "Icon" or "Prize", and a "Text" for its count.</summary>
    protected static void ShowReward(SceneObject cell, int rewardId, int count, string icon = "Icon")
    {
        if (Manager<GameConfigManager>.Instance.GetRewardConfigById(rewardId) is not { } reward)
            return;
        cell.Find(icon)!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(reward.BigImage);
        cell.Find("Text")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(reward, count);
    }
}

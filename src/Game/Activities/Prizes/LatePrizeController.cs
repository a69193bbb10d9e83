using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Prizes;

/// <summary>Shows what an ended event has paid. It is opened with the rewards, and the event.</summary>
public sealed class LatePrizeController : EventRewardWindow
{
    private ActivityEntityBaseModel _event = null!;

    protected override ActivityEntityBaseModel Event => _event;

    /// <summary>Shows one event after the other.</summary>
    /// <param name="prizes">The player has them already.</param>
    /// <param name="closed">Runs when they have seen all.</param>
    /// <returns>False when there is nothing to show.</returns>
    public static bool Open(IEnumerable<LatePrize> prizes, Action? closed)
    {
        if (prizes.FirstOrDefault() is not { } first
            || Manager<UIManager>.Instance.OpenCookingWindow("Common/LatePrize", UIWindowType.PopupTip, first.Rewards, first.Event) is not LatePrizeController window)
            return false;
        window.Closed = () =>
        {
            if (!Open(prizes.Skip(1), closed))
                closed?.Invoke();
        };
        return true;
    }

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        _event = (ActivityEntityBaseModel)arguments[1];
        GetItem(Root + "Title")!.FindDeep("Text")!.Get<Label>()!.Text = ((IPrizeEvent)_event).Title;
        GetItem<Image>(Root + "Gift/Disc")!.Sprite = Stage.Assets.Sprite(_event.HomeButton!.Picture, Name);
    }
}

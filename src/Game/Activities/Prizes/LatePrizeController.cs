using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Prizes;

/// <summary>Shows what an ended event or sale has paid.</summary>
public sealed class LatePrizeController : EventRewardWindow
{
    private LatePrize _prize = null!;

    protected override ActivityEntityBaseModel Event => throw new NotSupportedException("What has ended has no time left to show.");

    /// <summary>Shows one event after the other.</summary>
    /// <param name="prizes">The player has them already.</param>
    /// <param name="closed">Runs when they have seen all.</param>
    /// <returns>False when there is nothing to show.</returns>
    public static bool Open(IEnumerable<LatePrize> prizes, Action? closed)
    {
        if (prizes.FirstOrDefault() is not { } first
            || Manager<UIManager>.Instance.OpenWindowIn<LatePrizeController>("Common", UIWindowType.PopupTip, gift => (gift.Rewards, gift._prize) = (first.Rewards, first)) is not { } window)
            return false;
        window.Closed = () =>
        {
            if (!Open(prizes.Skip(1), closed))
                closed?.Invoke();
        };
        return true;
    }

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        GetItem(Root + "Title")!.FindDeep("Text")!.Get<Label>()!.Text = _prize.Title;
        GetItem<Label>(Root + "Text")!.Text = _prize.Text;
        GetItem<Image>(Root + "Gift/Disc")!.Sprite = Stage.Assets.Sprite(_prize.Picture, Name);
    }
}

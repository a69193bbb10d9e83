/*
 * Shows the prizes of one won cup. Open stores that cup's rewards and index in the window, and
 * OnOpenWindow needs the index to choose the picture.
 */
using Quillo.Engine.Drawing;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>Celebrates the cup that was won.</summary>
public sealed class LuckyDrawRewardController : EventRewardWindow
{
    private static readonly string[] Colors = ["cherry", "teal", "sun", "grape"];

    /// <summary>
    /// Counted from 0, as an index into Ride.Cups.
    /// </summary>
    private int _cup;

    private static LuckyDrawActivityModel Ride => Manager<LuckyDrawActivityModel>.Instance;

    protected override ActivityEntityBaseModel Event => Ride;

    /// <param name="cup">Whose prizes the player has won.</param>
    public static LuckyDrawRewardController? Open(int cup) =>
        Ride.OpenWindow<LuckyDrawRewardController>(window => (window.Rewards, window._cup) = ([.. Ride.Cups[cup].Rewards], cup));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // The colours repeat when there are more cups than colours: cup 5 gives 5 % 4 = 1, which
        // is teal.
        GetItem<Image>(Root + "Cup/Cup")!.Sprite = Stage.Assets.Sprite($"LuckyDrawAtlas/ride-cup-{Colors[_cup % Colors.Length]}", Name);
    }
}

/*
 * Shows what an opened pumpkin has brought. Open puts the rewards and the pumpkin's number into
 * the window, and OnOpenWindow needs both to choose the pictures and the title. A numbered pumpkin
 * also gets one more cell after its rewards, for its light.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>Celebrates a pumpkin that has woken, or the golden one.</summary>
public sealed class HalloweenCandyRewardController : EventRewardWindow
{
    /// <summary>
    /// Measured in unscaled cells. Three rewards and the light make 3.4 / 4 = 0.85; with two
    /// rewards the quotient exceeds 1, and the row keeps its full size.
    /// </summary>
    private const float RoomForPrizes = 3.4f;
    private int _pumpkin;

    protected override ActivityEntityBaseModel Event => Candy;

    private static HalloweenCandyModel Candy => Manager<HalloweenCandyModel>.Instance;

    /// <param name="rewards">What it has brought.</param>
    /// <param name="pumpkin">Which one is opened; 0 for the golden one.</param>
    public static HalloweenCandyRewardController? Open(IReadOnlyList<(int Id, int Count)> rewards, int pumpkin) =>
        Candy.OpenWindow<HalloweenCandyRewardController>(window => (window.Rewards, window._pumpkin) = (rewards, pumpkin));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        var isGolden = _pumpkin == 0;
        GetItem(Root + "Ghost")!.SetActive(isGolden);
        ShowBox("Pumpkin", Picture(isGolden ? "gold" : "asleep"), Picture(isGolden ? "gold-open" : $"{_pumpkin}"));
        GetItem(Root + "Title")!.FindDeep("Text")!.Get<Label>()!.Text = isGolden ? "&key.UI_candy_dreams" : "&key.UI_candy_awake";
        // Pumpkins count from 1 and the list from 0, so pumpkin 1 reads Stages[0]. The golden one
        // has no row there, and 0 would give index -1.
        if (!isGolden)
            ShowLight(Rewards.Count, Candy.Stages[_pumpkin - 1].Water);
    }

    private Sprite Picture(string pumpkin) => Stage.Assets.Sprite("HalloweenCandyAtlas/pumpkin-" + pumpkin, Name);

    /// <summary>Its light stands behind the rewards.</summary>
    private void ShowLight(int place, int light)
    {
        var row = GetItem(Root + "Prizes")!;
        // Rewards.Count is the index of the first cell behind the rewards. When they fill the row,
        // the light is left out and the scale stays as it is.
        if (place >= row.Children.Count)
            return;
        var cell = row.Children[place];
        cell.SetActive(true);
        cell.Find("Icon")!.Get<Image>()!.Sprite = Stage.Assets.Sprite(HalloweenCandyModel.Moonlight, Name);
        cell.Find("Text")!.Get<Label>()!.Text = $"{light}";
        row.Transform.Scale = new Vector2(Math.Min(1, RoomForPrizes / (place + 1)));
    }
}

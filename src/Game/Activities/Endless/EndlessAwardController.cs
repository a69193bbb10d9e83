/*
 * Shows the chest of a rank springing open with the rewards handed to Open, which stores them and
 * the rank on the window so that the rank can choose the chest's pictures.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.Endless;

/// <summary>The chest of the last day springs open.</summary>
public sealed class EndlessAwardController : EventRewardWindow
{
    private int _rank;

    protected override ActivityEntityBaseModel Event => Manager<EndlessActivityModel>.Instance;

    protected override string OpeningSound => SfxNameConst.sfx_endless_box_open;

    public static EndlessAwardController? Open(IReadOnlyList<(int Id, int Count)> rewards, int rank) =>
        Manager<EndlessActivityModel>.Instance.OpenWindow<EndlessAwardController>(window => (window.Rewards, window._rank) = (rewards, rank));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // ChestOf limits the rank to 1 to 4, so place 57 shows the same chest as place 4.
        ShowBox("Chest", EndlessActivityModel.ChestOf(_rank), EndlessActivityModel.ChestOf(_rank, isOpen: true));
    }
}

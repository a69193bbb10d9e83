/*
 * Shows the rewards handed to Open, and of the tins leaves visible only those whose numbers came
 * along with them.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.Endless;

/// <summary>The lunch tins that the day has filled spring open.</summary>
public sealed class EndlessDailyBoxController : EventRewardWindow
{
    private IReadOnlyCollection<int> _boxes = [];

    protected override ActivityEntityBaseModel Event => Manager<EndlessActivityModel>.Instance;

    protected override string OpeningSound => SfxNameConst.sfx_endless_box_open;

    public static EndlessDailyBoxController? Open(IReadOnlyList<(int Id, int Count)> rewards, IReadOnlyCollection<int> boxes) =>
        Manager<EndlessActivityModel>.Instance.OpenWindow<EndlessDailyBoxController>(window => (window.Rewards, window._boxes) = (rewards, boxes));

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        // Each tin is switched on or off here, so one that gave nothing is hidden. With boxes 1
        // and 3 passed in, tin 2 disappears; numbers start at 1, as in the model.
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
            GetItem($"{Root}Tins/Box{box}")!.SetActive(_boxes.Contains(box));
    }
}

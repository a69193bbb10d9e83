using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.Endless;

/// <summary>The lunch tins that the day has filled spring open. It is opened with what was in them, and with their numbers.</summary>
public sealed class EndlessDailyBoxController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Manager<EndlessActivityModel>.Instance;

    protected override string OpeningSound => SfxNameConst.sfx_endless_box_open;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        var boxes = (IReadOnlyCollection<int>)arguments[1];
        for (var box = 1; box <= EndlessActivityModel.Boxes; box++)
            GetItem($"{Root}Tins/Box{box}")!.SetActive(boxes.Contains(box));
    }
}

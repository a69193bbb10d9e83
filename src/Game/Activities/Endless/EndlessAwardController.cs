using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.Endless;

/// <summary>The chest of the last day springs open. It is opened with the rewards and the player's place.</summary>
public sealed class EndlessAwardController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Manager<EndlessActivityModel>.Instance;

    protected override string OpeningSound => SfxNameConst.sfx_endless_box_open;

    protected override void OnOpenWindow(object[] arguments)
    {
        base.OnOpenWindow(arguments);
        ShowBox("Chest", EndlessActivityModel.ChestOf((int)arguments[1]), EndlessActivityModel.ChestOf((int)arguments[1], isOpen: true));
    }
}

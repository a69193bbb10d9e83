using Quillo.Game.App.Root;
using Quillo.Game.App.States;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World;

/// <summary>The street with all houses, and the way back home.</summary>
public sealed class GameLevelSelectionMainController : UIWindowController
{
    public override bool OnBack()
    {
        Main.Game.ChangeState(StateInHome.Instance());
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("BackButton", static _ => Main.Game.ChangeState(StateInHome.Instance()));
        BindEvent("PlayButton", static _ => CookingDataUtils.PlayLevel(LevelRoad.Next));
    }
}

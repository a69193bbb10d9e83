using Quillo.Game.App.Root;
using Quillo.Game.App.States;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Home;

/// <summary>The home's window: the room, and the ways to the street and into the next level.</summary>
public sealed class UIDecorationMainController : UIWindowController
{
    protected override void PrivateAwake()
    {
        BindEvent("MapButton", static _ => Main.Game.ChangeState(StateChapterMap.Instance().SetFrom(1)));
        BindEvent("PlayButton", static _ => CookingDataUtils.PlayLevel(LevelRoad.Present));
    }
}

/*
 * Offers two ways out of the street: the back button and the back key both return to the room, and
 * the play button starts the next level.
 */
using Quillo.Game.App.Root;
using Quillo.Game.Home;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World;

/// <summary>The street with all houses, and the way back home.</summary>
public sealed class GameLevelSelectionMainController : UIWindowController
{
    public override bool OnBack()
    {
        GlobalSystem<LevelManager>.Instance.ReturnToRoom();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("BackButton", static _ => GlobalSystem<LevelManager>.Instance.ReturnToRoom());
        // Looked up at each tap, so it follows the player's progress.
        BindEvent("PlayButton", static _ => CookingDataUtils.PlayLevel(LevelRoad.Next));
    }
}

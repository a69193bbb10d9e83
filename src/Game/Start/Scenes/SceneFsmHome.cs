/*
 * Brings up the world and then the home's room, and tidies up on the way out. Enter initialises
 * the client before it reads CurrWorldId, and enters the room only once the world is entered. Exit
 * puts up the loading screen before it clears the windows, so that their going is covered.
 */
using Quillo.Game.Home;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Start.Scenes;

/// <summary>The home, the map and the cooking levels.</summary>
public sealed class SceneFsmHome : FsmState<SceneFsm>
{
    public override void Enter(object[] objs)
    {
        var client = Manager<ClientMgr>.Instance;
        client.Init();
        client.EnterWorld(client.CurrWorldId);
        var levels = GlobalSystem<LevelManager>.Instance;
        levels.EnterRoomLevel(levels.GetHomeRoomId());
    }

    public override void Exit()
    {
        Target.Stage.Tweens.FinishAll();
        Manager<UIManager>.Instance.ShowLoading();
        Manager<UIManager>.Instance.ClearAllWindows();
        Manager<DownloadManager>.Instance.AbortAllDownloadTask();
    }
}

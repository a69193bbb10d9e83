using Quillo.Game.App.Curtains;
using Quillo.Game.App.Root;
using Quillo.Game.App.Scenes;
using Quillo.Game.App.States;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;
using Quillo.Game.UI;

namespace Quillo.Game.World;

/// <summary>The ways into a cooking level and back to the start.</summary>
public static class CookingDataUtils
{
    /// <summary>The player has pressed "play".</summary>
    public static void PlayLevel(int levelId)
    {
        Manager<GameBIManager>.Instance.EnterLevel(levelId, isRetry: false);
        SwitchToCooking(new EnterGameParm { LevelID = levelId });
    }

    /// <summary>Enters a level, also from another one.</summary>
    public static void SwitchToCooking(EnterGameParm parm)
    {
        var mapId = CommonUtils.GetMapIdByLevelId(parm.LevelID);
        if (!RestaurantFiles.AreHere(mapId))
        {
            RestaurantFiles.Fetch(mapId, () => SwitchToCooking(parm));
            return;
        }

        var game = Main.Game;
        if (!game.IsInTinyGame())
        {
            game.ChangeState(StateTinyGame.Instance(), Enter);
            return;
        }

        CurtainController.Show<UITransitionToCarController>(() =>
        {
            game.GetTinyGame().Exit();
            Enter();
            CurtainController.Hide<UITransitionToCarController>();
        });

        void Enter()
        {
            PreloadResources(mapId);
            game.GetTinyGame().Enter(parm);
        }
    }

    public static void BackToLogin()
    {
        Main.Game.ChangeState(StateLogin.Instance());
        SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Login);
    }

    /// <summary>Makes what the levels of a restaurant show again and again.</summary>
    private static void PreloadResources(int mapId)
    {
        Manager<GameItemPool>.Instance.TryInit();
        Manager<GameItemPool>.Instance.PrewarmAnimatorGame(mapId);
    }
}

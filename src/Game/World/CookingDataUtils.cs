using Quillo.Game.App.Root;
using Quillo.Game.App.Scenes;
using Quillo.Game.App.States;

namespace Quillo.Game.World;

/// <summary>The ways into a cooking level and back to the start.</summary>
public static class CookingDataUtils
{
    public static void SwitchToCooking(EnterGameParm parm)
    {
        Main.Game.GetTinyGame().Prepare(parm);
        Main.Game.ChangeState(StateTinyGame.Instance());
    }

    public static void BackToLogin()
    {
        Main.Game.ChangeState(StateLogin.Instance());
        SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Login);
    }
}

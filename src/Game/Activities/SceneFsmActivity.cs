using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities;

/// <summary>An event that brings a scene of its own, with the levels that are entered from there.</summary>
public sealed class SceneFsmActivity : FsmState<SceneFsm>
{
    private EActivityType _type;

    /// <summary>Leads the player to an event's scene, from home and from the event's levels.</summary>
    /// <param name="type">The event.</param>
    /// <param name="recommendLevel">The player wants to play on at once.</param>
    public static void GoTo(EActivityType type, bool recommendLevel)
    {
        // A kitchen that is left stops all that moves, also a loading screen that is just appearing.
        Main.Game.ChangeState(StateLogin.Instance());
        Manager<UIManager>.Instance.ShowLoading();
        SceneFsm.Instance.ChangeScene(
            SceneType.Loading, SceneType.Activity, new EnterActivityParm { ActivityType = type, RecommendLevel = recommendLevel });
    }

    /// <summary>The same scene in another language.</summary>
    public void OpenAnew() => GoTo(_type, recommendLevel: false);

    /// <summary>An event that can't show its scene any more sends the player home.</summary>
    public override void Enter(object[] objs)
    {
        var parm = (EnterActivityParm)objs[1];
        _type = parm.ActivityType;
        Main.Game.ChangeState(StateActivity.Instance());
        if (Manager<ActivityList>.Instance.Find(parm.ActivityType)?.OpenScene(parm.RecommendLevel) is not true)
            Manager<ClientMgr>.Instance.BeforeEnterWorld(new EnterWorldParm());
    }

    public override void Exit()
    {
        Target.Stage.Tweens.FinishAll();
        Manager<UIManager>.Instance.ShowLoading();
        Main.Game.ChangeState(StateLogin.Instance());
        Manager<UIManager>.Instance.ClearAllWindows();
        Manager<DownloadManager>.Instance.AbortAllDownloadTask();
    }
}

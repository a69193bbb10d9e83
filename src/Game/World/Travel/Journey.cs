using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.States;
using Quillo.Game.States.Curtains;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Travel;

/// <summary>Takes the player from one town to another.</summary>
public static class Journey
{
    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>Brings the player to the street of a town.</summary>
    /// <param name="worldId">The town.</param>
    /// <param name="source">From where in the game they set off, for analytics.</param>
    public static void Go(int worldId, string source)
    {
        Report(worldId, source);
        Client.SetOff(new EnterWorldParm { WorldId = worldId, Navigate = true });
        if (!Main.Game.IsInMap())
        {
            Client.EnterWorld(worldId);
            Main.Game.ChangeState(StateChapterMap.Instance());
            return;
        }

        CurtainController.Show<UITransitionToBrushController>(() =>
        {
            Client.EnterWorld(worldId);
            Manager<UIManager>.Instance.CloseWindow(UINameConst.GameLevelSelectionMain, destroy: true);
            Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.GameLevelSelectionMain);
            CurtainController.Hide<UITransitionToBrushController>();
        });
    }

    /// <summary>Brings the player home in a town, where something waits for them.</summary>
    public static void Go(int worldId, string source, Action arrived)
    {
        Report(worldId, source);
        GoHome(new EnterWorldParm { WorldId = worldId, Navigate = true }, arrived);
    }

    /// <summary>Does something that only the home can do, wherever the player is.</summary>
    public static void DoAtHome(Action action)
    {
        if (IHomeWindow.Opened is not null)
            action();
        else
            GoHome(new EnterWorldParm(), action);
    }

    private static void GoHome(EnterWorldParm parm, Action arrived)
    {
        var left = IHomeWindow.Opened;
        Client.BeforeEnterWorld(parm);
        Stage.Current.Routines.Start(Arrive(left, arrived));
    }

    /// <summary>The home that is left is still open for a moment.</summary>
    private static IEnumerator<Wait?> Arrive(IHomeWindow? left, Action arrived)
    {
        yield return Wait.Until(() => IHomeWindow.Opened is { } home && home != left);
        arrived();
    }

    private static void Report(int worldId, string source) => QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ENTER_WORLD, $"{worldId}", source);
}

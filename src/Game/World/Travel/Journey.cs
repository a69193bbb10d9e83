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
        Manager<FSModel>.Instance.IsInFSHome = false;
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

    /// <summary>Does something that only the home of a town can do, wherever the player is.</summary>
    /// <param name="worldId">The town.</param>
    /// <param name="source">From where in the game they set off, for analytics.</param>
    /// <param name="action">What waits there.</param>
    public static void DoIn(int worldId, string source, Action action)
    {
        // Whoever has set off elsewhere meanwhile arrives there, where nothing waits.
        if (Main.Game.IsLeaving)
            return;
        var isSameTown = worldId == Client.CurrWorldId;
        if (isSameTown && !Client.IsInFoodStreet && IHomeWindow.Opened is not null)
        {
            action();
            return;
        }

        if (!isSameTown)
            Report(worldId, source);
        GoHome(new EnterWorldParm { WorldId = worldId, Navigate = true, IsFromHome = IHomeWindow.Opened is not null && !Client.IsInFoodStreet }, action);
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

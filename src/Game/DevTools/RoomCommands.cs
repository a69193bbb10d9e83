using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Rows;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.FoodStreet;
using Quillo.Game.World.Travel;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with the rooms of the home.</summary>
internal static class RoomCommands
{
    /// <summary>
    /// "room 10002": goes to a room as it is. "room 10002 3": cleans it and furnishes it whole in the third style; "room
    /// 10002 3 4" furnishes four places.
    /// </summary>
    public static IEnumerator<Wait?> Room(DriveContext context, IReadOnlyList<string> arguments)
    {
        var id = DriveContext.Int(arguments, 0);
        var levels = GlobalSystem<LevelManager>.Instance;
        var level = levels.GetRoomLevel(id) ?? throw new DriveException($"there is no room {id}");
        var style = DriveContext.Int(arguments, 1, 0);
        level.Open();
        if (style > 0)
            Furnish(level, style - 1, DriveContext.Int(arguments, 2, int.MaxValue));

        // The Food Street has counters of its own.
        CurrencyUtils.Close(destroy: true);
        GlobalSystem<RoomManager>.Instance.ExitRoom();
        levels.EnterRoomLevel(id);
        yield return Wait.Frame;
        Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIDecorationMain);
    }

    /// <summary>"travel 2": goes home in that town, which is open from now on. "travel street": to the Food Street, where its next yard opens.</summary>
    public static IEnumerator<Wait?> Travel(DriveContext context, IReadOnlyList<string> arguments)
    {
        if (DriveContext.Text(arguments, 0) == "street")
        {
            if (!Manager<FSModel>.Instance.TryOpenFS())
                throw new DriveException("the player has not come far enough for the Food Street");
            StreetWays.Enter();
            yield break;
        }

        var town = DriveContext.Int(arguments, 0);
        var client = Manager<ClientMgr>.Instance;
        client.WorldIdMax = Math.Max(client.WorldIdMax, town);
        Journey.DoIn(town, "script", static () => { });
    }

    private static void Furnish(RoomLevel level, int style, int count)
    {
        level.Clean();
        var places = GlobalSystem<DataVisiter>.Instance.GetRoomNodeCfg(level.GetID()) ?? [];
        for (var left = count; left > 0 && places.FirstOrDefault(place => level.IsNodeOpen(place.id)) is { } place; left--)
            GlobalSystem<LevelManager>.Instance.FinishRoomNode(level.GetID(), place.id, style);
    }
}

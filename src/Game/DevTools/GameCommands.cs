/*
 * Registers what scripts can do in this game and carries out the commands that have no class of
 * their own. `AddTo` binds names to iterators, here or in the neighbouring command classes. Each
 * iterator gets the `DriveContext` and the words behind the command, and works on shared managers
 * or on the running level. It yields a `Wait` where the game has to move on before the script
 * does, and ends at once where nothing needs a frame. A missing level, an unknown device or a
 * wrong word raises a `DriveException`.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps;
using Quillo.Game.DevTools.Career;
using Quillo.Game.DevTools.Restless;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Devices;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Robot;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.States.Curtains;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do in this game only.</summary>
public static class GameCommands
{
    /// <summary>
    /// To add a command, write an iterator with the same two parameters and register it here with
    /// an example and a line of help. The developers' page builds its rows from these entries, so a
    /// new one shows up there without further work.
    /// </summary>
    public static void AddTo(DriveScript script)
    {
        DebugCommands.AddTo(script);
        ActivityCommands.AddTo(script);
        script.Add("achieve", DailyCommands.Achieve, "1 50", "counts on for an achievement");
        script.Add("career", CareerCommands.Career, "7", "plays that many days like somebody who likes the game, and tells how they went");
        script.Add("check-bundles", AssetCommands.CheckBundles, "", "downloads what did not come with the program, and tries every bundle");
        script.Add("clear", Clear, "", "deletes all that is kept of the player, as if the game had never been played");
        script.Add("configs", ConfigCommands.Configs, "groups", "tells what the server has chosen: groups, kept, held; or fetch, forget, release");
        script.Add("download", AssetCommands.Download, "map3", "gets every bundle of the server that has the word in its name and is not here");
        script.Add("end", End, "won", "ends the running level now: won, lost by a little, or far from the goal");
        script.Add("follow", NewcomerCommands.Follow, "10", "listens to stories and taps what a hand points at, for that many seconds");
        script.Add("gift", DailyCommands.Gift, "", "takes the gift of the day, so that it does not greet the player; with \"new\" behind it, begins the week anew");
        script.Add("guides", Guides, "on", "tells stories and leads newcomers by the hand, or not");
        script.Add("keys", Keys, "30", "lets the player find that many keys");
        script.Add("language", WindowCommands.Language, "de", "lets what is shown from now on speak another language");
        script.Add("level", Level, "1011", "plays a level, from wherever the game is; a number behind it is a boost to go with it");
        script.Add("lobby", LobbyCommands.Lobby, "", "gives the home a button for every disc there is");
        script.Add("obey", NewcomerCommands.Obey, "", "taps what a guide points at, or lets it go on when it only says something");
        script.Add("look", WindowCommands.Look, "", "tells all that can be tapped now, the frontmost first");
        script.Add("open", WindowCommands.Open, "Common/Notice", "shows a window with something plausible in it; with \"own\" behind it, with what the player has");
        script.Add("popups", PopupCommands.Popups, "", "tells which windows of this visit have opened by themselves, and why the others have not");
        script.Add("press", Press, "Pan1", "taps a device of the running level");
        script.Add("reach", Reach, "1061", "wins all levels before this one");
        // Wrapped in a lambda because `Play` needs the script itself besides the context and the
        // words. "watch" is wrapped for the same reason and ignores its words.
        script.Add("restless", (context, arguments) => RestlessCommands.Play(script, context, arguments), "900 7", "taps anything for that many seconds, and fails where a player would be stuck; another number behind it taps differently");
        script.Add("robot", Robot, "on", "lets the automatic player cook");
        script.Add("room", RoomCommands.Room, "10002 3 4", "goes to a room and furnishes places in a style");
        script.Add("packs", AlbumCommands.Packs, "20", "opens that many packs of cards; with \"count\" behind it, tells what that many would bring");
        script.Add("sale", SaleCommands.Sale, "BuyGetFree", "puts a pack of gems on sale; with \"coupon\" behind it, the coupon is still to be taken");
        script.Add("share", ShareCommands.Share, "restaurant 3", "shows others a restaurant, card, achievement, event or invitation");
        script.Add("set", Set, "1001 500", "gives the player so much: 1001 coins, 1002 gems, 1003 energy, 1004 stars, up to 10 boosts");
        script.Add("sheet", WindowCommands.Sheet, "pictures", "takes a picture of every window into a folder");
        script.Add("tasks", DailyCommands.Tasks, "done", "finishes the tasks of the day, or draws others: new; a number puts that task first");
        script.Add("travel", RoomCommands.Travel, "2", "goes home in a town, or with \"street\" to the Food Street");
        script.Add("upgrade", Upgrade, "2", "brings all foods and devices of all restaurants to a level");
        script.Add("watch", (context, _) => RestlessCommands.Watch(script, context), "", "from here on, ends the script where \"restless\" would find fault");
        script.Add("watch-guides", GuidePictures.Watch, "pictures", "takes a picture of each step of each guide that shows from now on, into a folder");
    }

    /// <summary>"clear": deletes all that is kept of the player, as if the game had never been played.</summary>
    private static IEnumerator<Wait?> Clear(DriveContext context, IReadOnlyList<string> arguments)
    {
        var save = Manager<StorageManager>.Instance;
        // Has to be read before the wipe, because the versions of the empty save are built from
        // it.
        var server = save.Versions.RemoteVersionACK;
        save.ClearAll();

        // The server gets the empty save, instead of giving the old one back.
        save.Versions = save.Versions.KeptOver(server);
        // Written only after the versions are set, so that the local save holds the empty data and
        // the matching versions together.
        save.SaveToLocal();
        yield return Wait.Frame;
    }

    /// <summary>"keys 40": the player finds that many keys.</summary>
    private static IEnumerator<Wait?> Keys(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<KeyModel>.Instance.AddKey(DriveContext.Int(arguments, 0), new ItemChangeReasonArgs(ItemChangeReason.Debug));
        yield break;
    }

    /// <summary>"level 1011": plays a level, from wherever the game is; "level 1011 1" with that boost as a gift.</summary>
    private static IEnumerator<Wait?> Level(DriveContext context, IReadOnlyList<string> arguments)
    {
        var level = DriveContext.Int(arguments, 0);
        // A scene change that is under way has to end first. Only then does the current scene tell
        // whether the game must still be sent home.
        yield return Wait.Until(static () => SceneFsm.Instance.GetCurrSceneType() is not (SceneType.Non or SceneType.Loading));
        if (SceneFsm.Instance.GetCurrSceneType() != SceneType.Home)
            SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Home);
        // Being in the home scene is not enough: a curtain may still be in front of it. The level
        // starts only once no `CurtainController` is left in the scene.
        yield return Wait.Until(() => SceneFsm.Instance.GetCurrSceneType() == SceneType.Home && context.Stage.Scene.FindFirst<CurtainController>() is null);
        GoToTownOf(level, () =>
        {
            // A second word is read as a boost and takes the direct way into the level, with the
            // boost in the parameters: "level 1011 1" enters 1011 with boost 1 as a gift. Without
            // it, `PlayLevel` starts the level.
            if (arguments.Count > 1)
                CookingDataUtils.SwitchToCooking(new EnterGameParm { LevelID = level, FreeBoostIds = [(BoostTypeEnum)DriveContext.Int(arguments, 1)] });
            else
                CookingDataUtils.PlayLevel(level);
        });
        yield return Wait.Frame;
    }

    /// <summary>What opens after a level knows only the restaurants of the town in which the player is.</summary>
    private static void GoToTownOf(int level, Action play)
    {
        // Goes from level to restaurant to town, then decides whether a journey is needed. With
        // the player in town 1 and the level in town 2, `Journey.DoIn` travels first and is handed
        // `play` to run there. `play` runs at once if the player is there already, if the town
        // lies beyond `WorldIdMax` or has no world model, or if the player is in the Food Street.
        var town = CommonUtils.GetWorldIdByMapId(CommonUtils.GetMapIdByLevelId(level));
        var client = Manager<ClientMgr>.Instance;
        if (town == client.CurrWorldId || town > client.WorldIdMax || !client.WorldModels.ContainsKey(town) || client.IsInFoodStreet)
            play();
        else
            Journey.DoIn(town, "script", play);
    }

    /// <summary>
    /// "end won", "end lost" by a little, "end far" from the goal, or a mistake that loses it, such as "end leave": ends the
    /// running level now.
    /// </summary>
    private static IEnumerator<Wait?> End(DriveContext context, IReadOnlyList<string> arguments)
    {
        var level = Main.Game.GetTinyGame().LvCollection ?? throw new DriveException("no level is running");
        var how = DriveContext.Text(arguments, 0);
        // The result is settled before the end is announced below, so that whoever hears the event
        // finds it in place.
        if (how == "won")
            level.LevelResult.DebugForceSuccess();
        else if (how == "lost")
            level.LevelResult.DebugMissGoal();
        else if (Enum.TryParse<GameFailedTypeEnum>("E_" + how, ignoreCase: true, out var mistake))
            level.LevelResult.TriggeredFailedType = mistake;
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameEnd);
        yield return Wait.Frame;
    }

    /// <summary>"guides on": stories are told and newcomers led by the hand, which scripts do without unless they say so.</summary>
    private static IEnumerator<Wait?> Guides(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Anything but the exact word "on" counts as off, without an error.
        Manager<NewcomerSwitch>.Instance.IsOn = DriveContext.Text(arguments, 0) == "on";
        yield break;
    }

    /// <summary>"press Pan1": taps a device of the running level; "press Pan1 2" taps it twice.</summary>
    private static IEnumerator<Wait?> Press(DriveContext context, IReadOnlyList<string> arguments)
    {
        var level = Main.Game.GetTinyGame().LvCollection ?? throw new DriveException("no level is running");
        var name = DriveContext.Text(arguments, 0);
        // Three things have to hold: the desk has an object of that name, it carries a
        // `BaseComponent`, and that device is unlocked. `TapZones` then looks for a spot to tap.
        // If any of this fails, `place` is null and the script gets the same message.
        var place = level.DeskCtr.Object.Find(name)?.Get<BaseComponent>() is { IsUnlock: true } device
            ? TapZones.Find(level, device)
            : null;
        if (place is not { } middle)
            throw new DriveException($"there is no open device '{name}'");
        var pointer = context.Stage.Pointer;
        // One tap unless a second word says otherwise; with 0 or less, the loop does not run and
        // nothing is tapped.
        for (var left = DriveContext.Int(arguments, 1, 1); left > 0; left--)
        {
            // Press and release are each followed by a frame, so that the game sees them one after
            // the other. "press Pan1 2" therefore takes four frames. The screen position is worked
            // out anew for each report, from a spot that was found once before the loop.
            pointer.Report(context.Stage.UiCamera.ToScreen(middle), down: true);
            yield return Wait.Frame;
            pointer.Report(context.Stage.UiCamera.ToScreen(middle), down: false);
            yield return Wait.Frame;
        }
    }

    /// <summary>"reach 1061": the player has won all levels before this one, so that what they open is open.</summary>
    private static IEnumerator<Wait?> Reach(DriveContext context, IReadOnlyList<string> arguments)
    {
        // The unlocking below goes through the same `ClientMgr`, and its world model is missing
        // until the player has been at home.
        if (Manager<ClientMgr>.Instance.WorldModel is null)
            throw new DriveException("the player has to be at home first");
        Manager<ClientMgr>.Instance.DebugUnlockLevel(DriveContext.Int(arguments, 0), starNum: 3);
        // Brings an open home up to date with the new progress. When the home is not open, this is
        // skipped and the command still succeeds.
        UIDecorationMainController.Opened?.ShowNextLevel();
        yield break;
    }

    /// <summary>"robot on", "robot off": the automatic player.</summary>
    private static IEnumerator<Wait?> Robot(DriveContext context, IReadOnlyList<string> arguments)
    {
        // Stricter than "guides": a misspelt word ends the script here, where it would otherwise
        // quietly switch the robot off.
        Manager<RobotSettings>.Instance.IsOn = DriveContext.Text(arguments, 0) switch
        {
            "on" => true,
            "off" => false,
            var word => throw new DriveException($"the robot is 'on' or 'off', not '{word}'"),
        };
        yield break;
    }

    /// <summary>"set 1001 500": gives the player so much of a resource; ids up to 10 are boosts.</summary>
    private static IEnumerator<Wait?> Set(DriveContext context, IReadOnlyList<string> arguments)
    {
        var resource = DriveContext.Int(arguments, 0);
        // Resources and boosts share one number range in scripts, so an id is accepted when either
        // enum knows it. An id that neither knows is refused before anything is changed.
        if (!Enum.IsDefined((ResourceId)resource) && !Enum.IsDefined((BoostTypeEnum)resource))
            throw new DriveException($"there is no resource {resource}");
        GlobalSystem<UserData>.Instance.SetRes(resource, DriveContext.Int(arguments, 1), new ItemChangeReasonArgs(ItemChangeReason.Debug));
        yield break;
    }

    /// <summary>"upgrade 2": brings all foods and devices of all restaurants to that level.</summary>
    private static IEnumerator<Wait?> Upgrade(DriveContext context, IReadOnlyList<string> arguments)
    {
        var level = DriveContext.Int(arguments, 0);
        // This is the stored data itself, with the restaurant and the upgrade step as text keys.
        var kitchens = Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUpgradeData;
        foreach (var (map, tables) in Manager<MapConfigManager>.Instance.MapConfigDict)
        {
            // A restaurant with no upgrades stored yet gets an empty record first, so that it is
            // raised too. The new record goes into the save and into `kitchen` in one go, and the
            // loop below fills that same object.
            if (!kitchens.TryGetValue($"{map}", out var kitchen))
                kitchens[$"{map}"] = kitchen = new StorageCookUpgradeData();
            foreach (var step in tables.UpgradeConfigs)
                kitchen.UpgradeLevels[$"{step.Id}"] = level;
        }

        yield break;
    }
}

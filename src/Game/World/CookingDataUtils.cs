using Quillo.Engine;
using Quillo.Game.Activities.MysteryBox;
using Quillo.Game.Activities.WinStreak;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Windows;
using Quillo.Game.Lobby;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Start.Places;
using Quillo.Game.Start.Scenes;
using Quillo.Game.States;
using Quillo.Game.States.Curtains;
using Quillo.Game.Systems;
using Quillo.Game.UI;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Energy;
using Quillo.Game.World.Places;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>The ways between the home, the choice of a level and the level itself.</summary>
public static class CookingDataUtils
{
    private const int FirstRoom = 10001;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static StorageDictionary<string, string> Extension => Manager<StorageManager>.Instance.GetStorage<StorageColor>().Extension;

    /// <summary>Keeps a small value of any feature in the save.</summary>
    public static void SetStorageExtensionData(string k, string v) => Extension[k] = v;

    /// <summary>The value of a key, or the empty text.</summary>
    public static string GetStorageExtensionData(string k) => Extension.GetValueOrDefault(k, "");

    /// <summary>The home's buttons wait until the player has cleaned its first room, when they are in it.</summary>
    public static bool IsFirstRoomCleaned()
    {
        var rooms = GlobalSystem<LevelManager>.Instance;
        return rooms.CurrentInRoomId != FirstRoom || rooms.GetRoomLevel(FirstRoom) is not { IsCleaned: false };
    }

    /// <summary>The last restaurant of the main road that is finished; later ones are not offered.</summary>
    public static int GetMaxOpenMapId() => GlobalSystem<DataVisiter>.Instance.GetCookingRoomConfigs()
        .Where(static row => row.IsOpen && !GlobalSystem<LevelManager>.Instance.IsFsCookingMap(row.id))
        .Select(row => row.id)
        .DefaultIfEmpty(1)
        .Max();

    /// <summary>The restaurant in which the player works.</summary>
    public static int GetCurrentMapId() => Client.IsInFoodStreet
        ? LevelManager.GetUniqueOpenFsCookingMapId()
        : Math.Min(CommonUtils.GetMapIdByLevelId(Client.CurrLevelId), GetMaxOpenMapId());

    /// <summary>The last restaurant that the player has opened.</summary>
    public static int GetNewestRestaurantId()
    {
        if (Client.IsInFoodStreet)
            return LevelManager.GetUniqueOpenFsCookingMapId();
        var open = Client.WorldModel?.Restaurants.Where(restaurant => restaurant.RestauState != RestaurantState.Locked) ?? [];
        return Math.Min(open.Select(restaurant => restaurant.StaticData.MapId).DefaultIfEmpty(1).Max(), GetMaxOpenMapId());
    }

    /// <summary>Those of another town count when the player has opened them.</summary>
    public static bool IsQuilloMapUnlock(int mapId) =>
        GetNewestRestaurantId() >= mapId || Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUnlockOrder.Contains(mapId);

    /// <summary>Tells what a restaurant waits for; false when it is open.</summary>
    public static bool TryShowUnlockQuilloMap(int mapId)
    {
        if (IsQuilloMapUnlock(mapId))
            return false;
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/UnlockFullKey", UIWindowType.PopupTip) as UnlockFullKeyController)?.Init(mapId);
        return true;
    }

    /// <summary>The home's window while it is open.</summary>
    public static UIDecorationMainController? GetMainUI() => UIDecorationMainController.Opened;

    /// <summary>Opens the level window of a restaurant; -1 stands for the one in which the player goes on.</summary>
    public static void OpenCookingStart(int mapId)
    {
        if (mapId == -1)
            mapId = ChooseRestaurant();
        Client.WorldController?.FindRestaurant(mapId)?.OpenLevelProperty();
    }

    /// <summary>Opens the level window on a tab and at a level.</summary>
    public static void OpenCookingStart(OpenLevelUIEvent.Tab tab, int levelId) =>
        Client.WorldController?.FindRestaurant(CommonUtils.GetMapIdByLevelId(levelId))?.OpenLevelProperty(tab, levelId);

    /// <summary>Celebrates a restaurant that has just been opened; nothing happens for one that is not finished.</summary>
    public static void ShowUnlockRestaurant(int restaurantId)
    {
        if (restaurantId < 1 || restaurantId > GetMaxOpenMapId())
            return;
        Client.WorldModel?.GetRestaurantModelById(restaurantId)?.Refresh();
        NewRestaurantController.Open(restaurantId);
    }

    /// <summary>The player has pressed "play". Without energy, that offers some and begins no level.</summary>
    public static void PlayLevel(int levelId)
    {
        if (EnergyUtils.IsEnergyEmpty)
        {
            BuyEnergyController.Open();
            return;
        }

        Manager<GameBIManager>.Instance.EnterLevel(levelId, isRetry: false);
        SwitchToCooking(new EnterGameParm
        {
            LevelID = levelId,
            BoostIds = [.. Manager<WinStreakActivityModel>.Instance.GetActivedBuffs(), .. Manager<MysteryBoxActivityModel>.Instance.GetActivedBuffs()],
        });
    }

    /// <summary>Enters a level, also from another one.</summary>
    public static void SwitchToCooking(EnterGameParm parm)
    {
        var mapId = CommonUtils.GetMapIdByLevelId(parm.LevelID);
        if (!RestaurantModel.IsResDownloaded(mapId))
        {
            Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
            QuilloRestaurantDownloadController.ShowLackRes(mapId, isHere =>
            {
                if (isHere)
                    SwitchToCooking(parm);
            });
            return;
        }

        UIDecorationMainController.Opened?.ShowRoomInfo(false);

        // The pictures are unpacked while the curtain closes.
        Stage.Current.Assets.Expect(SceneAtlases.OfLevel(mapId));

        var game = Main.Game;
        if (!game.IsInTinyGame())
        {
            StateTinyGame.Instance().HasDoors = parm.ActivityType == EActivityType.OPS_EVENT_TYPE_ENDLESS;
            game.ChangeState(StateTinyGame.Instance(), Enter);
            return;
        }

        CurtainController.Show<UITransitionToCarController>(() =>
        {
            game.GetTinyGame().Exit();
            Enter();
            CurtainController.Hide<UITransitionToCarController>();
        });

        // Until the curtain has closed, the player still sees the window from which the level was started.
        void Enter()
        {
            Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
            PreloadResources(mapId);
            game.GetTinyGame().Enter(parm);
        }
    }

    /// <summary>Asks whether to leave the game.</summary>
    /// <param name="cancelAction">The player stays.</param>
    public static void OpenQuitGame(Action? cancelAction = null) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        Picture = NoticePicture.Quit,
        Heading = "&key.UI_note_quit_title",
        DescString = "&key.UI_note_quit_text",
        OKButtonText = "&key.UI_button_stay",
        OKCallback = cancelAction,
        HasCancelButton = true,
        CancelCallback = Stage.Current.RequestQuit,
        HasCloseButton = false,
    });

    public static void BackToLogin()
    {
        Manager<CGVideoManager>.Instance.StopVideo(goesOn: false);
        Main.Game.ChangeState(StateLogin.Instance());
        SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Login);
    }

    private static int ChooseRestaurant()
    {
        var foodStreet = Manager<FSModel>.Instance;
        if (!foodStreet.IsInFSHome)
            return LevelRoad.Restaurant;
        if (!foodStreet.IsFSOpenNow)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FS_ENDED_CLICKED_PLAY, $"{GlobalSystem<LevelManager>.Instance.CurrentInRoomId}");
        return LevelManager.GetUniqueOpenFsCookingMapId();
    }

    /// <summary>Makes what the levels of a restaurant show again and again, and reads what the player sees at their end.</summary>
    private static void PreloadResources(int mapId)
    {
        _ = Stage.Current.Templates.Find(PathManager.CookingTemplatePrefix + LevelCompletedUIController.Path);
        Manager<GameItemPool>.Instance.TryInit();
        Manager<GameItemPool>.Instance.PrewarmAnimatorGame(mapId);
    }
}

using Quillo.Engine;
using Quillo.Game.Data;
using Quillo.Game.Data.Rows;
using Quillo.Game.Home;
using Quillo.Game.Home.Opening;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Places;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>The ways between the home and the choice of a level.</summary>
public static class HomeWays
{
    /// <summary>What <see cref="OpenQuitGame"/> asks.</summary>
    public const string QuestionToQuit = "&key.UI_quit_game_tips_text";

    private const int FirstRoom = 10001;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    extension(CookingDataUtils)
    {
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
        public static int GetCurrentMapId() => Client.IsInFoodStreet ? LevelManager.GetUniqueOpenFsCookingMapId() : GetMainMapId();

        /// <summary>The same on the main road, wherever the player is.</summary>
        public static int GetMainMapId() => Math.Min(CommonUtils.GetMapIdByLevelId(Client.MainCurrentLevelId), GetMaxOpenMapId());

        /// <summary>The last restaurant that the player has opened.</summary>
        public static int GetNewestRestaurantId()
        {
            if (Client.IsInFoodStreet)
                return LevelManager.GetUniqueOpenFsCookingMapId();
            var open = Client.WorldModel?.Restaurants.Where(restaurant => restaurant.RestauState != RestaurantState.Locked) ?? [];
            return Math.Min(open.Select(restaurant => restaurant.StaticData.MapId).DefaultIfEmpty(1).Max(), GetMaxOpenMapId());
        }

        /// <summary>Those of another town count when the player has opened them, and so do all while the player is in the Food Street.</summary>
        public static bool IsQuilloMapUnlock(int mapId) =>
            (!Client.IsInFoodStreet && GetNewestRestaurantId() >= mapId)
            || Manager<StorageManager>.Instance.GetStorage<StorageCook>().UpgradeData.MapUnlockOrder.Contains(mapId);

        /// <summary>Tells what a restaurant waits for; false when it is open.</summary>
        public static bool TryShowUnlockQuilloMap(int mapId)
        {
            if (IsQuilloMapUnlock(mapId))
                return false;
            (Manager<UIManager>.Instance.OpenCookingWindow("Common/UnlockFullKey", UIWindowType.PopupTip) as UnlockFullKeyController)?.Init(mapId);
            return true;
        }

        /// <summary>The home's window while it is open.</summary>
        public static IHomeWindow? GetMainUI() => IHomeWindow.Opened;

        /// <summary>Opens the level window of a restaurant; -1 stands for the one in which the player goes on, be it in another town.</summary>
        /// <param name="wayBack">Leads back to where the player has chosen the restaurant, when they close its window.</param>
        public static void OpenCookingStart(int mapId, Action? wayBack = null)
        {
            if (mapId == -1)
                LevelRoad.Play();
            else
                Client.WorldController?.FindRestaurant(mapId)?.OpenLevelProperty(wayBack);
        }

        /// <summary>Opens the level window on a tab and at a level, or at the box that still keeps the level.</summary>
        public static void OpenCookingStart(OpenLevelUIEvent.Tab tab, int levelId)
        {
            var cell = Client.WorldModel?.GetLevelModel(levelId);
            var list = cell is null ? null : Client.WorldModel?.FindListOf(cell);
            Client.WorldController?.FindRestaurant(list?.StaticData.MapId ?? CommonUtils.GetMapIdByLevelId(levelId))?.OpenLevelProperty(tab, cell);
        }

        /// <summary>Celebrates a restaurant that has just been opened; false, and nothing happens, for one that is not finished.</summary>
        public static bool ShowUnlockRestaurant(int restaurantId)
        {
            if (restaurantId < 1 || restaurantId > GetMaxOpenMapId())
                return false;
            Client.WorldModel?.GetRestaurantModelById(restaurantId)?.Refresh();
            NewRestaurantController.Open(restaurantId);
            return true;
        }

        /// <summary>Asks whether to leave the game.</summary>
        /// <param name="cancelAction">The player stays.</param>
        public static void OpenQuitGame(Action? cancelAction = null)
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
            {
                Title = UIMsgBoxController.UI_POPUP_EXIT_Title,
                DescString = QuestionToQuit,
                OKButtonText = "&key.UI_button_yes",
                OKCallback = Stage.Current.RequestQuit,
                HasCancelButton = true,
                CancelCallback = cancelAction,
                HasCloseButton = false,
            });

            // A tap that was meant for something else ends no game.
            if (NoticeController.Opened is { } question)
                TapShield.Raise(question);
        }

        public static void BackToLogin()
        {
            Manager<CGVideoManager>.Instance.StopVideo(goesOn: false);
            Main.Game.ChangeState(StateLogin.Instance());
            SceneFsm.Instance.ChangeScene(SceneType.Loading, SceneType.Login);
        }
    }
}

/*
 * Builds the list from which HomeLobby fills the home's columns, rows and menu. A line fixes a
 * button's name, place, picture and tap action, and hands over methods for what can change, such
 * as whether it shows, how much is waiting or how long is left. HomeLobby reads All again about
 * once a second while the buttons are shown, and a tap, when taps are allowed, runs the line's
 * action. The private methods below are those actions and questions; they keep no state and ask
 * the managers anew at each call.
 */
using Quillo.Game.Activities;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.DailyBonus;
using Quillo.Game.Activities.DailyTasks;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Home;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Home.Guides;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.NewChef;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Offers.Starter;
using Quillo.Game.Offers.Street;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Social.Friends;
using Quillo.Game.Social.Letters;
using Quillo.Game.States;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Window;
using Quillo.Game.Systems;
using Quillo.Game.UI.Badges;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.FoodStreet;
using Quillo.Game.World.Places;

namespace Quillo.Game.Lobby.Buttons;

/// <summary>All buttons of the home that lead to features, a line for each. The last ones of a column fold up first.</summary>
public sealed class LobbyButtons
{
    /// <summary>The name of the one that leads into the Food Street.</summary>
    public const string Street = "FS_BtnSteakRestaurant";

    /// <summary>The name of the one that leads to the store.</summary>
    public const string Store = "ShopButton";

    /// <summary>The name of the one that leads to the room's drawing.</summary>
    public const string Looks = "BtnDisplayAll";

    /// <summary>
    /// The list is filled once, when this object is made, so the activities and the cooking fund
    /// button are taken as they stand then; only the methods passed along are asked again later.
    /// Mail has two lines: one at the top while something is unread, and one in the menu that sets
    /// no condition. OfType leaves out activities whose HomeButton is null.
    /// </summary>
    public IList<LobbyButton> All { get; } =
    [
        new(Store, LobbyPlace.Yours, "LobbyAtlas/disc-shop", OpenStore) { Window = StoreUIController.Path, Homes = LobbyHomes.Both, Text = "&key.UI_store_title", Waiting = CountStoreNews, SecondsLeft = ChefSecondsLeft },
        DailyBonusButton.Make(),
        DailyBonusButton.MakeMenuEntry(),
        DailyTaskButton.Make(),
        StoreSaleButton.Make(),
        new("AlbumButton", LobbyPlace.Yours, "LobbyAtlas/disc-album", GalleryEntry.OpenAlbum) { Window = "Gallery/GalleryUI", Text = "&key.UI_album_title", IsShown = new LevelGate(GalleryEntry.IsOpen).IsOpen, Waiting = GalleryEntry.CountNews },
        new("PacksButton", LobbyPlace.Yours, "LobbyAtlas/disc-packs", GalleryEntry.OpenShop) { Window = "Gallery/GalleryFunctionsListPanel", Text = "&key.UI_album_packs", IsShown = new LevelGate(GalleryEntry.IsOpen).IsOpen, CanTake = GalleryEntry.IsAnythingFree },
        StarterPackModel.MakeButton(),
        PobingManager.MakeButton(),
        SaleModel.MakeButton(),
        FSPackModel.MakeButton(),
        new("RewardVideoButton", LobbyPlace.Yours, "LobbyAtlas/disc-film", OpenVideos) { Window = UITVRewardView.AssetPath4UIWindow, Text = "&key.UI_lobby_film", IsShown = AreVideosOpen },
        HourlyBonusButton.Make(),
        AchievementButton.Make(),
        new("BtnQuilloMapList", LobbyPlace.Way, "LobbyAtlas/plate", QuilloRestaurantListController.Open) { Text = "&key.UI_lobby_kitchens", Color = "orange" },
        new("BtnRoomList", LobbyPlace.Way, "LobbyAtlas/house", OpenMap) { Text = "&key.UI_lobby_rooms" },
        new(Street, LobbyPlace.Way, "LobbyAtlas/gate", StreetWays.Enter) { Text = "&key.UI_street_title", Color = "night", SecondsLeft = StreetSecondsLeft, IsDouble = IsStreetOpen, PictureNow = HomeStreet.FindPicture },
        new("FS_BtnExit", LobbyPlace.Way, "LobbyAtlas/house", StreetWays.Leave) { Text = "&key.UI_lobby_home", Homes = LobbyHomes.Street },
        new("FS_BtnMap", LobbyPlace.Way, "LobbyAtlas/gate", OpenMap) { Text = "&key.UI_lobby_street", Color = "night", Homes = LobbyHomes.Street },
        new("MailButton", LobbyPlace.Top, "UICommon/mail", OpenMail) { IsShown = HasUnreadMail, Waiting = CountMail },
        new("Mail", LobbyPlace.Menu, "UICommon/mail", OpenMail) { Text = "&key.UI_mail_title" },
        new(Looks, LobbyPlace.Menu, "LobbyAtlas/palette", OpenLooks) { Text = "&key.UI_lobby_looks", IsShown = IsRoomClean },
        new("InviteButton", LobbyPlace.Menu, "LobbyAtlas/neighbours", InviteBackgroundController.OpenFromMenu) { Text = "&key.UI_friends_title" },
        new("Set", LobbyPlace.Menu, "UICommon/settings", SetController.Open) { Text = "&key.UI_set_title", Waiting = CountReplies },
        Manager<CookingFundModel>.Instance.HomeButton,
        .. Manager<ActivityList>.Instance.AtHome.Select(static activity => activity.HomeButton).OfType<LobbyButton>(),
    ];

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    private static NewChefModel NewChef => Manager<NewChefModel>.Instance;

    private static int CountStoreNews()
    {
        // Both models renew their red points before the counters are read, or the sum could lag
        // behind; 2 under store and 1 under storeNewChef give 3.
        NewChef.UpdateRedPointData();
        Manager<StoreSaleModel>.Instance.SetRedPoint();
        return Manager<RedPointCenter>.Instance.Get("store") + Manager<RedPointCenter>.Instance.Get("storeNewChef");
    }

    /// <summary>How long gems come in greater numbers.</summary>
    private static long ChefSecondsLeft() => NewChef.CheckIfCanOpen() ? NewChef.SecondsLeft : -1;

    /// <summary>
    /// A live gem sale or an open NewChef offer leads to Purchase, otherwise to Giftbag. The
    /// placement is chosen separately, because the store disc stands in both homes.
    /// </summary>
    private static void OpenStore() => StoreUIController.Open(
        Manager<StoreSaleModel>.Instance.HasGemSaleLive || NewChef.CheckIfCanOpen() ? StoreUIController.StoreType.Purchase : StoreUIController.StoreType.Giftbag,
        Manager<FSModel>.Instance.IsInFSHome ? MonetizationIAPEventPlacement.PLACEMENT_FS_LOBBY_SHOP : MonetizationIAPEventPlacement.PLACEMENT_LOBBY_SHOP);

    /// <summary>
    /// Friend opens only when friends' mail waits and no system mail does: system 0 and friend 3
    /// choose Friend, while 1 and 3, or 0 and 0, choose System.
    /// </summary>
    private static void OpenMail() => FBMailBoxController.Open(
        Manager<RedPointCenter>.Instance is var waiting && waiting.Get("menu.mailbox.system") == 0 && waiting.Get("menu.mailbox.friend") > 0
            ? MailType.Friend
            : MailType.System);

    private static int CountMail() => Manager<RedPointCenter>.Instance.Get("menu.mailbox");

    private static int CountReplies() => Manager<RedPointCenter>.Instance.Get("menu.set");

    /// <summary>
    /// Uses the same count as the button's Waiting, so the top button needs at least 1 to show.
    /// </summary>
    private static bool HasUnreadMail() => CountMail() > 0;

    /// <summary>
    /// The opening level itself counts: with 12 in the configuration, level 12 passes and 11 does
    /// not.
    /// </summary>
    private static bool AreVideosOpen() =>
        Manager<ClientMgr>.Instance.MainMaxLevel >= Manager<GameConfigManager>.Instance.GlobalConfig.DailyAdsTaskOpenLevel;

    private static void OpenVideos()
    {
        // The event goes out before the window is asked for, so it is sent even if opening fails.
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DAILY_ADS_TASK_ENTER_BUTTON, $"{RewardedVideoPositionEnum.E_TVReward}");
        Manager<UIManager>.Instance.OpenCookingWindow(UITVRewardView.AssetPath4UIWindow, UIWindowType.Normal);
    }

    private static bool IsStreetOpen() => Manager<FSModel>.Instance.IsFSOpenNow;

    /// <summary>
    /// Milliseconds become whole seconds with the rest cut off, so 90,500 gives 90; a closed street
    /// gives -1 without asking for the time.
    /// </summary>
    private static long StreetSecondsLeft() => IsStreetOpen() ? (long)(Manager<FSModel>.Instance.GetTotalLastTimeMillSeconds() / 1000) : -1;

    private static void OpenMap()
    {
        // Both the rooms button and the street's map button lead here, and a small guide tip is
        // taken down before the state changes.
        UIGuidePortraitController.TryHideGuideWithSmallTip();
        Main.Game.ChangeState(StateChapterMap.Instance().SetFrom(1));
    }

    /// <summary>
    /// A missing current level fails the pattern and gives false, so the check does not throw when
    /// there is no room.
    /// </summary>
    private static bool IsRoomClean() => Rooms.CurrentRoomLevel is { IsCleaned: true };

    /// <summary>
    /// Does nothing when no decoration controller is open.
    /// </summary>
    private static void OpenLooks() => UIDecorationMainController.Opened?.EnterBubbleTree();
}

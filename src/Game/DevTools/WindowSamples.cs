/*
 * Opens a window of the game by its name, with made-up content or state where it would have
 * nothing to show. Names lists what can be opened by matching template files with registered
 * controllers, and NeedsLevel tells callers which of these need a running level first. Open
 * prepares the event named by the first folder, then takes the first way that fits: a sample, a
 * warning of an event, a home window or a cooking window. Samples read the managers through the
 * static properties when they run, not when they are set up. Some change the player's storage or
 * models, and nothing here puts that back.
 */
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Achievements;
using Quillo.Game.Activities.CollectionRank;
using Quillo.Game.Activities.ComboMaster;
using Quillo.Game.Activities.CookingMasterCup;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Activities.LevelRush;
using Quillo.Game.Activities.LuckyDraw;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Activities.ThanksGiving;
using Quillo.Game.Activities.WeeklyBundle;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Ads;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Data.Languages;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Awards;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Pages;
using Quillo.Game.Gallery.Puzzles;
using Quillo.Game.Gallery.Rewards;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Spin;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Level;
using Quillo.Game.Level.Choice;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Level.Windows;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Popups.Announcements;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sharing;
using Quillo.Game.Social.Coupons;
using Quillo.Game.Social.Letters;
using Quillo.Game.Start.SaveChoice;
using Quillo.Game.States;
using Quillo.Game.Store;
using Quillo.Game.Store.Purchased;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Sales.Windows;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Downloads;
using Quillo.Game.World.Energy;
using Quillo.Game.World.Places;
using Quillo.Game.World.Upgrades;
using Quillo.Protocol;

namespace Quillo.Game.DevTools;

/// <summary>
/// Every window of the game, with something to show. Windows are found by their templates; those that show nothing by
/// themselves have a sample here.
/// </summary>
public sealed class WindowSamples
{
    /// <summary>Windows of events that show what has happened in a level.</summary>
    private static readonly string[] OfEventLevels =
    [
        "EndlessMode/EndlessQuit", "EndlessMode/EndlessLevelCompletedUI",
        "NoDieChallenge/NoDieChallengeExit", "NoDieChallenge/NoDieChallengeLevelCompletedUI", "NoDieChallenge/NoDieChallengeLevelFailedUI",
        "CookingMasterCup/CookingMasterCupWin", "CookingMasterCup/CookingMasterCupFailed",
    ];

    /// <summary>
    /// Filled when WithCapitals first needs it and then kept, because FindFolders goes through all
    /// types of an assembly. Key and value are the same folder, but keys are compared without
    /// regard to case, so "common/" finds "Common/". A folder that no view names is passed on by
    /// WithCapitals as it came. If FindFolders throws, the Lazy keeps that exception and throws it
    /// again at each later use.
    /// </summary>
    private static readonly Lazy<Dictionary<string, string>> Folders = new(FindFolders);

    /// <summary>
    /// Keys must be spelled as Names yields them: the folder with its capitals and slash, then the
    /// controller's class name without "Controller". The comparison minds case, so a misspelled key
    /// raises no error; Open just passes it by and shows the window without its sample. A key
    /// written twice raises none either, as the later entry replaces the earlier. The delegates run
    /// only when a window is opened, so a sample may use the running level or an event's model
    /// although neither exists when the dictionary is built.
    /// </summary>
    private readonly Dictionary<string, Action> _samples = new()
    {
        ["UIStory"] = static () => UIStoryController.StartStory(1000411),
        ["UIGuidePortrait"] = static () => UIGuidePortraitController.TryShowNormalGuide("&key.Guide_2", callback: null),
        ["Common/UITVReward"] = static () =>
        {
            // Has to come before the opening, because it changes only the checks for videos that
            // are made from then on.
            OfferVideos();
            Windows.OpenCookingWindow("Common/UITVReward", UIWindowType.Normal);
        },
        ["Common/BigMagicPuddingStore"] = static () => BigMagicPuddingStoreController.Open(Level),
        ["Common/ChooseProgress"] = static () =>
        {
            var save = Manager<StorageManager>.Instance;
            // Comes before both the local write and ToJson, so that its effect is in the two of
            // them alike.
            save.CountAllAsPlay();
            save.SaveToLocal();
            // The profile is the player's own save turned into JSON, so no server is asked for
            // one, and what the window reads from it agrees with what was just written locally.
            ChooseProgressController.Open(new Profile { Json = save.ToJson() });
        },
        ["Common/Fragment1"] = static () => Fragment1Controller.Open(keys: 5, needed: 8),
        ["Common/LevelProperty"] = static () => CookingDataUtils.OpenCookingStart(-1),
        ["Common/Exit"] = static () => ExitController.Open(Level),
        ["Common/LevelCompletedUI"] = static () => LevelCompletedUIController.Open(Level),
        ["Common/LevelFailedUI"] = static () => LevelFailedUIController.Open(Level),
        ["Common/LevelRetry"] = static () => LevelRetryController.Open(Level),
        ["Common/Moreguest"] = static () => MoreguestController.Open(Level),
        ["Common/Pause"] = static () => PauseController.Open(Level),
        ["Common/Notice"] = static () => CookingDataUtils.OpenQuitGame(),
        ["Common/CatNotice"] = static () => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            Picture = NoticePicture.Disk,
            Heading = "&key.UI_note_disk_title",
            DescString = Texts.Get("&key.UI_note_disk_text", CommonUtils.MegabytesText(DownloadManager.RoomForSaves)),
            OKButtonText = "&key.UI_button_retry_text",
            HasCancelButton = true,
            CancelButtonText = "&key.UI_button_go_on",
            HasCloseButton = false,
        }),
        ["Common/Notice1"] = OpenAchievement,
        ["Common/InviteBackground"] = SampleNeighbours.OpenHouse,
        ["Common/FBMailBox"] = SampleNeighbours.OpenLetterBox,
        ["Common/Share"] = static () => Manager<ShareModel>.Instance.SystemInvite(),
        ["Common/Announcement"] = static () => AnnouncementController.Open(
            Manager<NewEventModel>.Instance.Announcements.FirstOrDefault() ?? new Announcement { MsgType = Announcement.Types.MsgType.NewRestaurant },
            onCloseOver: null),
        ["Common/Mail"] = static () => MailController.Open(new Mail
        {
            MailInfo = new Mail.Types.MailInfo { Title = "Happy birthday, street!", Message = "One cake, and one cat who sat in it. Here is what we could save.\nEverybody" },
            Rewards =
            {
                new Mail.Types.Reward { RewardType = "gem", RewardValue = 10 },
                new Mail.Types.Reward { RewardType = "boost_7", RewardValue = 2 },
                new Mail.Types.Reward { RewardType = "energy_time", RewardValue = 3600 },
            },
            Expire = (ulong)Clock.ServerNow + 187_200_000,
            ImgUrl = "card-party",
        }),
        ["Common/Coupon"] = static () => CouponController.Open(
            new CouponData("SAMPLE"),
            new[] { ("gem", 50), ("boost_3", 3), ("energy_time", 3600) }.ToDictionary(static item => MailModel.ParseRewardId(item.Item1), static item => item.Item2),
            onCloseOver: null),
        ["Common/PublicGetAward"] = static () => PublicGetAwardController.Open(Reward),
        ["Gallery/GalleryCardInformation"] = static () => GalleryCardInformationController.Open(Card, cards: null, -1),
        ["Gallery/GalleryCardLotteryResult"] = static () => GalleryCardLotteryResultController.Open(GalleryUtils.Lottery(), guide: false, Manager<GalleryConfigManager>.Instance.CardBagConfig),
        ["Gallery/GalleryFunctionInformation"] = static () => GalleryFunctionInformationController.Open(
            Manager<GalleryConfigManager>.Instance.CardBagConfig, "&key.UI_album_pack", Nothing),
        ["Gallery/GalleryFunctionsListPanel"] = static () => GalleryFunctionsListPanelController.Open(GalleryType.None),
        ["GalleryPuzzle/GalleryPuzzleUI"] = static () => GalleryPuzzleUIController.Open(Puzzle),
        ["GallerySpin/GallerySpin"] = static () => GallerySpinController.Open(GalleryUtils.Spin(CardTable)!),
        ["GallerySpin/GallerySpinReward"] = static () => GallerySpinRewardController.Open(GalleryUtils.Spin(CardTable)!),
        ["Gallery/GalleryRestaurantsUI"] = OpenLongestCards,
        ["Common/Notice3"] = static () => Notice3Controller.Open(Manager<StoreUIModel>.Instance.GetBoostConfig(9)),
        ["Common/Notice4"] = static () => (Windows.OpenCookingWindow("Common/Notice4", UIWindowType.PopupTip) as Notice4Controller)
            ?.SetData(CommonUtils.GetRewardImage("icon_boost_cupcake"), 3, "&key.UI_reward_title"),
        ["Common/CookerLevelUpAtRestaurantUI"] = static () => CookerLevelUpAtRestaurantUIController.Open(SampleDevice),
        ["Common/UpgradeUI2"] = static () => UpgradeUI2Controller.Open(SampleDevice),
        ["Common/UpgradeUI3"] = static () => UpgradeUI3Controller.Open(SampleDevice),
        ["Common/Waiting"] = static () => Manager<WaitingManager>.Instance.OpenWindow(timeOut: 10),
        ["Common/TipBox"] = static () => (Windows.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)
            ?.ShowTipMsg(Texts.Get("&key.UI_map_special_tips_common"), Middle),
        ["Common/TipReward"] = static () => (Windows.OpenCookingWindow("Common/TipReward", UIWindowType.PopupTip) as TipRewardController)
            ?.ShowTipMsg("101,20#102,500#104,1800", Middle),
        ["Common/CommonGetReward"] = static () => CommonGetRewardController.Open(
            new Dictionary<int, int> { [102] = 500, [101] = 20, [103] = 5, [6] = 2 }),
        ["Common/shopPurchase"] = static () => Windows.OpenCookingWindow<shopPurchaseController>("Common/shopPurchase", UIWindowType.Fixed, static window => window.Prepare(Product(4), 600)),
        ["Common/shopPurchase2"] = static () => Windows.OpenCookingWindow<shopPurchaseController>("Common/shopPurchase2", UIWindowType.Fixed, static window => window.Prepare(Product(24))),
        ["Common/StoreSaleHandselMultiplesNotice"] = static () => StoreSaleNoticeController.Open(SampleSales.Find(StoreSaleGemType.HandselMultiples), Nothing),
        ["Common/StoreSaleSecondDiscountNotice"] = static () => StoreSaleNoticeController.Open(SampleSales.Find(StoreSaleGemType.SecondDiscount), Nothing),
        ["Common/StoreSaleBuyGetFreeNotice"] = static () => StoreSaleNoticeController.Open(SampleSales.Find(StoreSaleGemType.BuyGetFree), Nothing),
        ["Common/StoreSaleBuyGetSpinNotice"] = static () => StoreSaleNoticeController.Open(SampleSales.Find(StoreSaleGemType.BuyGetSpin), Nothing),
        ["Common/StoreSaleSecondDiscountGetCoupon"] = static () => StoreSaleGetCouponController.Open(SampleSales.Find(StoreSaleGemType.SecondDiscount), Nothing),
        ["Common/StoreSaleBuyGetFreeGetCoupon"] = static () => StoreSaleGetCouponController.Open(SampleSales.Find(StoreSaleGemType.BuyGetFree), Nothing),
        ["Common/StoreSaleBuyGetSpinGetCoupon"] = static () => StoreSaleGetCouponController.Open(SampleSales.Find(StoreSaleGemType.BuyGetSpin), Nothing),
        ["Common/StoreSaleBuyGetSpinSpin"] = static () => StoreSaleBuyGetSpinSpinController.Open(
            SampleSales.Find(StoreSaleGemType.BuyGetSpin).SpinConfig, rewardId: 1, Nothing),
        ["Common/StoreSaleBuyGetSpinReward"] = static () => StoreSaleBuyGetSpinRewardController.Open(
            SampleSales.Find(StoreSaleGemType.BuyGetSpin).SpinConfig[1]),
        ["Common/NewRestaurant"] = static () => NewRestaurantController.Open(2),
        ["Common/QuilloRestaurantDownload"] = static () =>
            (Windows.OpenCookingWindow("Common/QuilloRestaurantDownload", UIWindowType.PopupTip) as QuilloRestaurantDownloadController)?.ShowSample(2),
        ["Common/UINewWorld"] = static () => UINewWorldController.Open(Manager<ClientMgr>.Instance.CurrWorldId + 1),
        ["Common/UnlockFullKey"] = static () => (Windows.OpenCookingWindow("Common/UnlockFullKey", UIWindowType.PopupTip) as UnlockFullKeyController)?.Init(3),
        ["FS_Download"] = static () => (Windows.OpenHomeWindow(UINameConst.FS_Download) as FS_DownloadController)?.ShowSample(),
        ["FS_UIMsgBoxLackCoins"] = static () => (Windows.OpenHomeWindow(UINameConst.FS_UIMsgBoxLackCoins) as FS_UIMsgBoxLackCoinsController)
            ?.Init((int)ResourceId.FsCrepe, missing: 7, callback: null, new ItemChangeReasonArgs(ItemChangeReason.Debug)),
        ["Gallery/GalleryAchievementReward"] = static () =>
        {
            // The card is put into the album before its window opens, and both lines must name the
            // same card, 3009. It stays in the player's album after the window has closed.
            Manager<GalleryModelManager>.Instance.SaveCard(3009, GalleryCardObtainPosition.Achievement);
            GalleryAchievementRewardController.Open(new EnterGalleryAchievementRewardParm(3009, 50));
        },
        ["CollectChallenge/CollectChallengeLeaderboard"] = static () => OpenRace("CollectChallengeLeaderboard"),
        ["CollectChallenge/CollectChallengeRanks"] = static () => OpenRace("CollectChallengeRanks"),
        ["CollectChallenge/CollectChallengeLead"] = static () => OpenRace("CollectChallengeLead"),
        ["CollectChallenge/CollectChallengeReward"] = static () => CollectChallengeRewardController.Open(3),
        ["CollectChallenge/CollectChallengeFinalReward"] = static () => CollectChallengeFinalRewardController.Open(3),
        ["EndlessMode/EndlessAward"] = static () => EndlessAwardController.Open([(101, 120), (104, 7200), (7, 2), (9, 2)], 2),
        ["EndlessMode/EndlessDailyBox"] = static () => EndlessDailyBoxController.Open([(102, 300), (103, 5), (101, 5)], [1, 2]),
        ["EndlessMode/EndlessStreet"] = static () => Windows.OpenCookingWindow("EndlessMode/EndlessStreet", UIWindowType.Fixed),
        ["EndlessMode/EndlessShare"] = static () => EndlessShareController.Open(2),
        ["EndlessMode/EndlessSpendDiamonds"] = static () =>
        {
            // Sets the scene of a player who has run out: the energy is taken away first, so that
            // the window finds none when it opens. It is not given back afterwards.
            Manager<EndlessActivityEnergyModel>.Instance.SetEnergy(0);
            EndlessSpendDiamondsController.Open(Nothing);
        },
        ["EndlessMode/EndlessLevelCompletedUI"] = static () => EndlessLevelCompletedUIController.Open(Level),
        ["EndlessMode/EndlessQuit"] = static () => EndlessQuitController.Open(Level, stay: null),
        ["CookingMasterCup/CookingMasterCupReward"] = static () => CookingMasterCupRewardController.Open(Cup.GetGift(3)!.Rewards, 3),
        ["CookingMasterCup/CookingMasterCupWin"] = static () =>
        {
            // The window is handed nothing but the level, so whatever it tells of the cup has to
            // be in the model by now. The progress set here remains for the cup windows opened
            // later.
            Cup.DebugReach(14);
            CookingMasterCupWinController.Open(Level);
        },
        ["CookingMasterCup/CookingMasterCupFailed"] = static () => CookingMasterCupFailedController.Open(Level, canRetry: true),
        ["HalloweenCandy/HalloweenCandyReward"] = static () => HalloweenCandyRewardController.Open([(101, 10), (1, 2)], 3),
        ["Common/LatePrize"] = static () =>
            LatePrizeController.Open([LatePrize.Of(Manager<HalloweenCandyModel>.Instance, [(102, 500), (101, 15), (1, 2)])], closed: null),
        ["LevelRush/LevelRushReward"] = static () =>
            Manager<LevelRushActivityModel>.Instance.OpenWindow<LevelRushRewardController>(static window => window.Rewards = [(101, 60), (9, 5), (104, 10800)]),
        ["ComboMaster/ComboMasterReward"] = static () => ComboMasterRewardController.Open(new ComboMasterOutcome(6, 7, GotNewSpoon: true, 2, Dragon.Chests[0], null)),
        ["ComboMaster/ComboMasterChest"] = static () => ComboMasterChestController.Open(Dragon.Chests[1]),
        ["LuckyDraw/LuckyDrawReward"] = static () => LuckyDrawRewardController.Open(0),
        ["NoDieChallenge/NoDieChallengeExit"] = static () => NoDieChallengeExitController.Open(TrailLevel),
        ["NoDieChallenge/NoDieChallengeLevelCompletedUI"] = static () => NoDieChallengeLevelCompletedUIController.Open(TrailLevel),
        ["NoDieChallenge/NoDieChallengeLevelFailedUI"] = static () => NoDieChallengeLevelFailedUIController.Open(TrailLevel),
        ["NoDieChallenge/NoDieChallengeQuit"] = static () => NoDieChallengeQuitController.Open(TrailLevel, stay: null, Nothing),
        ["NoDieChallenge/NoDieChallengeReward"] = static () => NoDieChallengeRewardController.Open(Trail.WorldModel.EggModels[1], isAuto: false, Nothing),
        ["NoDieChallenge/NoDieChallengeStartUI"] = static () => NoDieChallengeStartUIController.Show(Trail.GetChallengeLevelModel(12)!),
        ["NoDieChallenge/NoDieChallengeWorld"] = static () => Trail.OpenScene(recommendLevel: false),
        ["ThanksGiving/ThanksGivingPuzzleBuy"] = static () => ThanksGivingPuzzleBuyController.Open(Festival.Cards[2]),
        ["ThanksGiving/ThanksGivingLackOfResources"] = static () => ThanksGivingLackOfResourcesController.Open(Festival.Cards[2]),
        ["ThanksGiving/ThanksGivingReward"] = static () => ThanksGivingRewardController.Open(Festival.Stages[1]),
        ["GalleryActivity/GalleryThanksgiving"] = static () => Festival.OpenAlbum(),
        ["NewChef/NewChefDoubleNotice"] = static () => SampleOffers.OpenNewChef("NewChef/NewChefDoubleNotice"),
        ["NewChef/NewChefRandomNotice"] = static () => SampleOffers.OpenNewChef("NewChef/NewChefRandomNotice"),
        ["Common/PobingPack"] = static () => SampleOffers.OpenPobing("Common/PobingPack"),
        ["Common/BigPrizePack"] = static () => SampleOffers.OpenPobing("Common/BigPrizePack"),
        ["SalePack/SpecialOffer1"] = static () => SampleOffers.OpenSale("SalePack/SpecialOffer1", packs: 1),
        ["SalePack/SpecialOffer2"] = static () => SampleOffers.OpenSale("SalePack/SpecialOffer2", packs: 2),
        ["Common/shopPurchase3"] = static () => SampleOffers.OpenReward("Common/shopPurchase3", product: 31),
        ["Common/CommonShowReward"] = static () => SampleOffers.OpenReward("Common/CommonShowReward", product: 40),
        ["Common/SaleReward"] = static () => SampleOffers.OpenReward("Common/SaleReward", product: 32),
        ["Common/FS_ShopPurchase"] = static () => SampleOffers.OpenReward("Common/FS_ShopPurchase", product: 36),
        ["PiggyBank/PiggyBankMainUI"] = static () => SampleOffers.OpenPiggy("PiggyBankMainUI", gems: 210),
        ["PiggyBank/PiggyBankWarning"] = static () => SampleOffers.OpenPiggy("PiggyBankWarning", gems: 210),
        ["PiggyBank/PiggyBankLead"] = static () => Piggy.OpenLead(PiggyBankLeadType.FirstOpen),
        ["WeeklyBundle/WeeklyBundleReward"] = static () => WeeklyBundleRewardController.Open(80),
        ["PiggyBank/PiggyBankReward"] = static () => Piggy.OpenWindow<PiggyBankRewardController>(static window => window.Gems = 300),
        ["PiggyBank/PiggyBankRewardAni"] = static () => Piggy.OpenWindow<PiggyBankRewardAniController>(
            static window => (window.Before, window.Gems) = (Piggy.Data.DiamondData, Piggy.AddRandomDiamondData(1011))),
        ["CookingFund/CookingFundTip"] = static () => (Windows.OpenCookingWindow("CookingFund/CookingFundTip", UIWindowType.PopupTip) as CookingFundTipController)?.ShowTipMsg(Middle, 1),
        ["CookingFund/GoldTicketPurchasePanel"] = static () => GoldTicketPurchasePanelController.Open(1),
        ["UIMsgBox"] = static () => UIMsgBoxController.Popup(new PopupInfo
        {
            Content = UIMsgBoxController.UI_NTWORKXNET_Content,
            TxtOk = UIMsgBoxController.COMMON_BUTTON_RETRY,
            ShowCancel = true,
        }),
        ["UIMsgBoxWithTexture"] = static () => UIMsgBoxWithTextureController.Popup(new PopupInfo
        {
            Title = UIMsgBoxController.UI_POPUP_FREEDIAMONDS_Title,
            Content = UIMsgBoxController.UI_POPUP_FREEDIAMONDS_Content,
            TxtOk = UIMsgBoxController.UI_POPUP_FREEDIAMONDS_BUTTON_Watch,
            ImgPath = "UIStore/shop_gems_3",
        }),
        ["UIPublicRewardNormal"] = static () => OpenRewards(UINameConst.UIPublicRewardNormal, [new(101, 20), new(102, 500), new(103, 3)]),
        ["UIPublicRewardBest"] = static () => OpenRewards(
            UINameConst.UIPublicRewardBest, [new(102, 1200), new(101, 30), new(104, 3600), new(6, 3), new(1, 1)]),
        ["UIPublicTextFly"] = static () => UIPublicTextFlyController.Popup("&key.UI_POPUP_SAVE_Content"),
    };

    /// <summary>The names and paths by which windows are opened.</summary>
    public static IReadOnlyList<string> Names =>
    [
        .. from folder in PathManager.UiTemplatePathUnderExport
           from file in Stage.Current.Assets.Source.List(folder.TrimEnd('/'))
           where file.EndsWith(".xml", StringComparison.Ordinal)
           let name = file[folder.Length..^".xml".Length]
           let type = ClassOf(name)
           where type?.IsAssignableTo(typeof(UIWindow)) == true
           select WithCapitals(name[..(name.LastIndexOf('/') + 1)]) + type.Name[..^"Controller".Length],
    ];

    /// <summary>Whether a window only opens in a level.</summary>
    public static bool NeedsLevel(string name) =>
        OfEventLevels.Contains(name) || IsWarning(name) || IsOfKitchen(ClassOf(name)!.Namespace!);

    /// <summary>The windows in which levels are chosen open at home.</summary>
    private static bool IsOfKitchen(string room) =>
        room.StartsWith(typeof(LevelCollection).Namespace!, StringComparison.Ordinal) && room != typeof(LevelPropertyController).Namespace;

    /// <summary>
    /// Any reward will do for the windows that take it, so it is the first of the table. An empty
    /// table makes First throw.
    /// </summary>
    private static RewardConfig Reward => Manager<GalleryConfigManager>.Instance.RewardConfigs.First();

    /// <summary>
    /// The puzzle window needs a reward of its own type, so the plain first one would not do. First
    /// throws if the table has no puzzle.
    /// </summary>
    private static RewardConfig Puzzle => Manager<GalleryConfigManager>.Instance.RewardConfigs.First(static reward => reward.GalleryType == GalleryType.PUZZLE);

    /// <summary>
    /// Looked up by id and taken as present. Both spin samples call GalleryUtils.Spin with it for
    /// themselves, so the reward window does not show the outcome of the spin window opened before
    /// it.
    /// </summary>
    private static RotaryTableConfig CardTable => Manager<GalleryConfigManager>.Instance.GetRotaryTableConfig(1)!;

    /// <summary>
    /// The card whose translated name is longest in the language of the moment, so after a change
    /// of language it may be another one. The sort is stable: with names of 9, 14 and 14
    /// characters, it is the first of the two with 14. Each use sorts the cards anew.
    /// </summary>
    private static CardConfig Card => LongestCards.First();

    /// <summary>The longest names fit their places last.</summary>
    private static IOrderedEnumerable<CardConfig> LongestCards =>
        Manager<GalleryConfigManager>.Instance.CardConfigs.OrderByDescending(static card => Texts.Get(card.CardName).Length);

    /// <summary>
    /// Samples take EggModels[1] and the challenge level 12 from it without a check, so the event
    /// must be set up before they run. Open sees to that order by calling EventSamples.Run first.
    /// </summary>
    private static NoDieChallengeActivityModel Trail => Manager<NoDieChallengeActivityModel>.Instance;

    /// <summary>The running level, as if it were the thirteenth of the trail.</summary>
    private static LevelCollection TrailLevel => new(Level.LevelId, [], [], activityLevelId: 13, EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE)
    {
        GameUICtr = Level.GameUICtr,
        ComboMgr = Level.ComboMgr,
        CustomerMgr = Level.CustomerMgr,
    };

    /// <summary>
    /// Asked for anew at each use and not kept, because levels end and others begin. TrailLevel
    /// borrows its managers from here, so it needs a running level too. Without one this throws
    /// with a message that says so. That is why the sheet command asks NeedsLevel for each name and
    /// starts a level before it opens the first window that wants one.
    /// </summary>
    private static LevelCollection Level =>
        Main.Game.GetTinyGame().LvCollection ?? throw new InvalidOperationException("This window needs a running level.");

    /// <summary>
    /// Enters the shop and wraps its first item in a new model at each use, so the three upgrade
    /// windows do not share one model object. An empty item list fails at the index.
    /// </summary>
    private static UpgradeDetailModel SampleDevice => new(Manager<ClientMgr>.Instance.EneterUpgradeShop(1).ShopItemList[0]);

    /// <summary>
    /// Many samples cast what OpenCookingWindow or OpenHomeWindow returns with "as" and go on with
    /// "?.". If the window did not open, or has another class, its content is left out without an
    /// error, so an empty window can mean a wrong class in the sample.
    /// </summary>
    private static UIManager Windows => Manager<UIManager>.Instance;

    /// <summary>
    /// The sample of PiggyBankRewardAni sets Before and Gems in one tuple, whose parts are
    /// evaluated from left to right: DiamondData is read before AddRandomDiamondData is called.
    /// Swapping the two would let Before hold the amount after the call. Each opening calls it
    /// again.
    /// </summary>
    private static PiggyBankActivityModel Piggy => Manager<PiggyBankActivityModel>.Instance;

    private static ShopConfig Product(int id) => Manager<GameConfigManager>.Instance.GetShopConfig(id);

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    /// <summary>
    /// The reward sample takes gift 3 as present, so a cup whose table has no such gift fails there
    /// with a null reference.
    /// </summary>
    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    /// <summary>
    /// Samples use Chests[0] and Chests[1], so the model must hold at least two chests when they
    /// run.
    /// </summary>
    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    /// <summary>
    /// Samples use Cards[2] and Stages[1], so at least three cards and two stages must be there.
    /// They are read when the sample runs, after Open has called EventSamples.Run.
    /// </summary>
    private static ThanksGivingActivityModel Festival => Manager<ThanksGivingActivityModel>.Instance;

    /// <summary>
    /// Given to windows that want a callback. They can call it as they would a real one, and
    /// closing a sample sets nothing else going.
    /// </summary>
    private static Action Nothing => static () => { };

    /// <summary>
    /// Tips want a scene object along with their text. No button was tapped that they could belong
    /// to, so they get the root of all windows.
    /// </summary>
    private static SceneObject Middle => Windows.Root.Root;

    /// <param name="name">Of the window.</param>
    /// <param name="isOwn">With what the player really has, in place of the sample.</param>
    public void Open(string name, bool isOwn = false)
    {
        // The part before the first slash names the event: "EndlessMode/EndlessQuit" gives
        // "EndlessMode", and a name without a slash, such as "UIStory", is passed whole. This
        // happens for every name, also with isOwn, and must stay ahead of the samples, since some
        // of them read lists of an event's model at once.
        EventSamples.Run(name.Split('/')[0]);
        // Goes by the controller's namespace and not by the folder in the name, so it covers
        // whatever windows live beside the model. For a name without a registered class, ClassOf
        // is null, the comparison fails and no round begins.
        if (ClassOf(name)?.Namespace == typeof(LevelRushActivityModel).Namespace)
            Manager<LevelRushActivityModel>.Instance.DebugBeginRound();
        // The order of the branches decides. A sample wins over the rest, so a warning or a home
        // window can have one of its own. With isOwn only the sample is skipped: a warning still
        // goes through OpenWarning, as it cannot do without being prepared. Names in the registry
        // open as home windows, and whatever is left is taken for the path of a cooking window, so
        // "Common/Notice" with isOwn opens as a PopupTip unless one of the earlier branches takes
        // it.
        if (!isOwn && _samples.TryGetValue(name, out var open))
            open();
        else if (IsWarning(name))
            OpenWarning(name);
        else if (WindowRegistry.All.ContainsKey(name))
            Windows.OpenHomeWindow(name);
        else
            Windows.OpenCookingWindow(name, UIWindowType.PopupTip);
    }

    /// <summary>Bundles keep the names of folders in lower case.</summary>
    private static string WithCapitals(string folder) => Folders.Value.GetValueOrDefault(folder, folder);

    /// <summary>The view of each window knows its path.</summary>
    private static Dictionary<string, string> FindFolders() => typeof(CodeGenView).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(CodeGenView)))
        .Select(static view => (string)view.GetField("AssetPath4UIWindow")!.GetRawConstantValue()!)
        .Select(static path => path[..(path.LastIndexOf('/') + 1)])
        .Distinct()
        .ToDictionary(static folder => folder, StringComparer.OrdinalIgnoreCase);

    /// <summary>Events warn who leaves a level.</summary>
    private static bool IsWarning(string name) => ClassOf(name)?.IsSubclassOf(typeof(EventWarningWindow)) == true;

    /// <summary>Where the running level has nothing to lose, the longest of what events say stands in.</summary>
    private static void OpenWarning(string name)
    {
        // The window is prepared while it opens, with two callbacks that do nothing, so neither
        // answer leaves the level. Level throws if none is running, which is why NeedsLevel is
        // true for every warning.
        var window = Windows.OpenCookingWindow<EventWarningWindow>(name, UIWindowType.PopupTip, static window => window.Prepare(Nothing, Nothing, Level, ""));
        if (window?.Object.Find("Root/Board/Text")?.Get<Label>() is { Text: "" } board)
            board.Text = $"{Texts.Get("&key.UI_race_lose", 12)}\n{Texts.Get("&key.UI_mysterybox_back")}";
    }

    /// <summary>
    /// Only the part after the last slash counts: "Common/Notice1" looks for "Notice1Controller".
    /// Without a slash, LastIndexOf gives -1, the slice starts at 0 and the whole name is used.
    /// Windows of the same name in different folders would therefore share a class. Names goes the
    /// other way, cutting "Controller" off the type's name to get the capitals right. The result is
    /// null for an unknown name; IsWarning and Open allow for that, but NeedsLevel does not, so
    /// give it only what Names lists.
    /// </summary>
    private static Type? ClassOf(string name) => BehaviourRegistry.Find(name[(name.LastIndexOf('/') + 1)..] + "Controller")?.Type;

    /// <summary>
    /// Serves both public reward windows. Each reward is an id and an amount, such as 102 and 500.
    /// Videos are offered before the opening, so that the window can already count on them while it
    /// is prepared. With claimed null, nobody is told when the rewards are taken.
    /// </summary>
    private static void OpenRewards(string window, IReadOnlyList<FlyAnimationData> rewards)
    {
        OfferVideos();
        Windows.OpenHomeWindow<UIPublicRewardController>(window, opened => opened.Prepare(new RewardWindowData(RewardViewType.Best, rewards), claimed: null));
    }

    /// <summary>Windows show their videos from now on, whatever the player has reached and watched.</summary>
    private static void OfferVideos()
    {
        // Each reason for holding a video back gets a delegate that answers no. Going through the
        // whole enum matters, as a single reason left out could still stop the video, and a reason
        // added to the enum later is covered by itself. The delegates stay registered after the
        // window has closed.
        foreach (var reason in Enum.GetValues<CommonMonetizationAdEventFailedReason>())
            Manager<AdLogicManager>.Instance.RegisterFailDelegate(AD_Type.RewardVideo, reason, static _ => false);
    }

    /// <summary>
    /// Takes the bare name, "CollectChallengeRanks" without its folder, unlike the keys of the
    /// samples, because the event's model opens the window itself.
    /// </summary>
    private static void OpenRace(string window)
    {
        // The list is built before the window opens, and again for each of the three race windows,
        // so none of them depends on another having been opened earlier.
        Manager<CollectionRankActivityModel>.Instance.BuildRankList();
        Manager<CollectionRankActivityModel>.Instance.OpenWindow(window);
    }

    /// <summary>A page of cards from all over the album.</summary>
    private static void OpenLongestCards()
    {
        const int CardsOfPage = 12;
        // The page has to be open before its shelf can be found and filled again. The window
        // starts with the cards of Reward, and Init then puts the chosen ones in their place.
        GalleryRestaurantsUIController.Open(Reward);
        // Both lookups are taken as not null, so a window that did not open or has no shelf fails
        // here. With fewer than twelve cards in the table, Take gives what there is. The sequence
        // is lazy: the cards are sorted when Init goes through it, and once more for each further
        // pass.
        Windows.GetOpenedWindowByPath<UIWindow>("Gallery/GalleryRestaurantsUI")!.Object
            .GetInTree<GalleryCardsShelfController>()!.Init(LongestCards.Take(CardsOfPage));
    }

    private static void OpenAchievement()
    {
        var progress = Manager<StorageManager>.Instance.GetStorage<StorageCook>().AchievementProgress;
        // Replaces the player's record of achievement "1" with a new one whose progress is just
        // what is needed: if 50 are needed, it stands at 50 and the achievement is complete. Other
        // fields of the old record fall back to their defaults. The window gets no argument, so
        // this has to be in the storage before it opens.
        progress["1"] = new StorageCookAchievement { AchievementProgress = Manager<AchievementModel>.Instance.GetProgress("1").Needed };
        Windows.OpenCookingWindow("Common/Notice1", UIWindowType.PopupTip);
    }
}

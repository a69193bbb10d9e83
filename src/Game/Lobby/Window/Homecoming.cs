using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Activities;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Ads;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Events;
using Quillo.Game.Gallery;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Choice;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Popups;
using Quillo.Game.Social;
using Quillo.Game.Store;
using Quillo.Game.Systems;
using Quillo.Game.UI;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Lobby;

/// <summary>
/// What happens by itself when the player comes home, once a stay: each step may show something, and only when it has
/// nothing to show does the next one get its turn. At the end, the windows that open by themselves have theirs.
/// </summary>
public sealed class Homecoming : Behaviour
{
    private const float FlightSeconds = 1.2f;

    private const float FlightSecondsOnTheWay = 0.7f;

    private const int SuperCook = 1;
    private const int BoostStoreTutorial = 200;
    private const float SecondsUntilButtons = 0.6f;

    private UIDecorationMainControllerWorld _world = null!;
    private EnterWorldParm _parm = null!;

    /// <summary>What has opened in this stay before the turn of all the others.</summary>
    private PopKind? _shown;

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static UIDecorationMainController? Home => UIDecorationMainController.Opened;

    /// <summary>Nothing comes between a finished room and its reward.</summary>
    private static bool IsRoomCelebrated =>
        GlobalSystem<LevelManager>.Instance is var rooms && rooms.GetRoomLevel(rooms.CurrentInRoomId) is { IsCelebrationDue: true };

    /// <summary>Nothing that opens by itself comes over what the player is doing.</summary>
    private static bool IsHomeFree() => Home is null ? !IsStoryTold : PopVisit.IsHomeFree();

    /// <summary>The home's window is away for that long.</summary>
    private static bool IsStoryTold => GlobalSystem<StorySubSystem>.Instance.IsShowing;

    private static bool CheckBubbleTreeGuide() => Home is { } home && home.TryShowEnterBubbleTreeGuide();

    private static bool CheckNewRoomUnlockGuide() => Home is { } home && home.TryShowEnterChapterMapGuide();

    /// <summary>The home has opened for a new stay.</summary>
    /// <param name="world">The home.</param>
    /// <param name="pointsAtCleaning">Whether newcomers are shown the broom, once nothing flies any more.</param>
    public void Begin(UIDecorationMainControllerWorld world, bool pointsAtCleaning)
    {
        (_world, _parm) = (world, world.Parm);
        StartRoutine(Check(pointsAtCleaning));
    }

    private void BindUiPop() => Manager<PopUIManager>.Instance.BindUiPop(_shown);

    /// <summary>There may be a box at the door: an offer like others.</summary>
    private bool TryOpenBox(IEnumerator<Wait?> next)
    {
        if (SeeADSGetBoxController.Open(next) is null)
            return false;
        _shown = PopKind.Offer;
        return true;
    }

    private static void AutoOpenLevelStartUI(int levelId)
    {
        // Whoever has tapped a place in the meantime wants to furnish.
        if (Home is { IsFurnishing: true } || IsStoryTold)
            return;
        Manager<EventDispatcher>.Instance.DispatchEvent(new CloseLevelPropertyEvent());
        Manager<EventDispatcher>.Instance.DispatchEvent(new OpenLevelUIEvent(OpenLevelUIEvent.Tab.Level, levelId));
    }

    private IEnumerator<Wait?> Check(bool pointsAtCleaning)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(static () => !IsRoomCelebrated);
        Manager<StoreUIModel>.Instance.CheckVerifyUnfulfilledPayments();
        Manager<MailModel>.Instance.RequestMailList();
        Manager<FBModel>.Instance.LookForGifts();
        Manager<ActivityModel>.Instance.RequestActivityInfosFromServer();
        Manager<SaleModel>.Instance.RequestActivityInfosFromServer();
        Manager<PobingManager>.Instance.InitPobingStartTimeAndActiveState();
        Manager<FSModel>.Instance.FetchAhead();
        CheckBubbleGuideTip();
        if (FlyLevelCompletedRewards())
        {
            yield return Wait.Seconds(SecondsOfFlight);
            yield return Wait.Until(static () => !EffectManager.IsFlying);
        }

        Home?.EndArrival(pointsAtCleaning);

        // Whoever is being shown the home stays there.
        if (GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide())
        {
            _parm.RecommendLevel = false;
            yield break;
        }

        // Whoever has tapped on while the rewards flew no longer sees what the home would point at.
        var isHomeInFront = Home is { IsInFront: true };
        if (!(isHomeInFront && (CheckBubbleTreeGuide() || CheckNewRoomUnlockGuide())) && !CheckLevelFailedAd())
            StartRoutine(CheckGuidersAndActivities());
    }

    /// <summary>Beside a place, the player reads that levels pay for it, once the level that is offered there was won before.</summary>
    private void CheckBubbleGuideTip()
    {
        if (Home is not { } home)
            return;
        var map = CookingDataUtils.GetCurrentMapId();
        var isVisible = _world.WorldModel.GetRestaurantModelById(map) is { } restaurant
            && RestaurantUtils.FindLevel(restaurant)?.StaticData is { } level
            && CommonUtils.GetMapIdByLevelId(level.LevelId) == map
            && (CommonUtils.IsPassedLevel(level.LevelId) || CommonUtils.IsReunlockLevel(level.LevelId));
        home.SetBubbleGuideTipVisible(isVisible, "&key.UI_Special_Tips_Node", checkRes: false);
        home.GuideTipLock = isVisible;
    }

    /// <summary>The rewards of the level fly out of the way to the restaurants, once.</summary>
    private bool FlyLevelCompletedRewards()
    {
        if (CurrencyUtils.InsUi is null || Home is not { } home || _world.FindRestaurant(_parm.MapId) is null || _parm.RewardCompletedLevelId <= 0)
            return false;
        var from = home.PlayButton.Transform.Position;
        var isInStreet = Client.IsInFoodStreet;
        var hasFlown = Fly(RewardType.Gem, _parm.RewardDiamond, from) | Fly(RewardType.Star, _parm.RewardStar, from);
        _parm.RewardDiamond = _parm.RewardStar = 0;
        if (!isInStreet)
        {
            hasFlown |= Fly(RewardType.Coin, _parm.RewardCoins, from);
            _parm.RewardCoins = 0;
        }

        hasFlown |= Fly(StreetReward, _parm.RewardFSCurrency, from);
        _parm.RewardFSCurrency = 0;
        return hasFlown;
    }

    private static RewardType StreetReward => FSCurrencyUtils.Current switch
    {
        ResourceId.FsCrepe => RewardType.FsCrepe,
        ResourceId.FsBento => RewardType.FsBento,
        _ => RewardType.FsStar,
    };

    /// <summary>Whoever wants the next level is in a hurry.</summary>
    private float SecondsOfFlight => _parm.RecommendLevel ? FlightSecondsOnTheWay : FlightSeconds;

    private bool Fly(RewardType type, int amount, Vector2 from)
    {
        if (amount < 1)
            return false;
        Manager<EffectManager>.Instance.FlyReward(type, amount, from, SecondsOfFlight);
        return true;
    }

    /// <summary>After a level that was left or lost, there may be a box at the door, or else a clip of the street.</summary>
    private bool CheckLevelFailedAd()
    {
        var ads = Manager<AdLogicManager>.Instance;
        if (ads.ReturnChooseSceneState && Client.IsFinishLevelJustNow)
            ads.ReturnChooseSceneState = false;
        else if (!Client.IsBackFromUpgrade)
            return false;
        if (!IsHomeFree())
            return false;
        if (TryOpenBox(CheckGuidersAndActivities()))
            return true;
        ads.TryShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene);
        return false;
    }

    private IEnumerator<Wait?> CheckGuidersAndActivities()
    {
        if (Guides.CurrentStep is GuideStepEnum.E_Gallery or GuideStepEnum.E_HourlyBonus || CheckCollectFragGuider())
        {
            BindUiPop();
            yield break;
        }

        // The buttons around the room glide in. Whoever has tapped on by then is shown around another time.
        if (IsItemStoreGuiderDue || HourlyBonusButton.IsGuideDue)
            yield return Wait.Seconds(SecondsUntilButtons);
        if (IsHomeFree() && ((IsItemStoreGuiderDue && ShowItemStoreGuider()) || (Home is { } home && HourlyBonusButton.TryShowGuide(home.Object))))
        {
            yield return Wait.Until(static () => Guides.CurrentStep is null
                && Manager<UIManager>.Instance.GetOpenedWindow<StoreUIController>() is not { IsOpen: true }
                && Manager<UIManager>.Instance.GetOpenedWindow<Notice4Controller>() is not { IsOpen: true });
            BindUiPop();
            yield break;
        }

        // Whoever has just lost wants to try again, not to be shown around.
        if (IsHomeFree() && !Client.IsAfterDefeat && Manager<GalleryGuider>.Instance.StartGuiderOnMainUIIcon(GalleryEntry.FindButton(Home?.Object)))
        {
            BindUiPop();
            yield break;
        }

        // Whoever has asked for the next level, or wants to improve the kitchen, hears the news another time.
        if (IsHomeFree() && !IsNextLevelWanted && !_parm.OpenFoodCookerWindow && Manager<ActivityList>.Instance.TellNews())
        {
            _shown = PopKind.News;
            BindUiPop();
            yield break;
        }

        Manager<MailModel>.Instance.RequestMailList();
        Manager<FBModel>.Instance.LookForGifts();
        if (IsNextLevelWanted)
        {
            yield return Wait.EndOfFrame;
            OpenNextLevel();
        }
        else
        {
            CheckUpgradeTab();
        }

        // The keys of the level fly first, and nothing comes between the player and the next level, or a place they furnish.
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Until(static () => LevelPropertyController.Opened is null);

        // A story may begin as soon as a place is furnished.
        while (!IsHomeFree())
        {
            yield return Wait.Until(IsHomeFree);
            yield return Wait.Seconds(SecondsUntilButtons);
        }

        CheckShowAds();
    }

    /// <summary>The level in which the player gets to know stars is opened for them, once.</summary>
    private static bool CheckCollectFragGuider()
    {
        var level = Manager<GameConfigManager>.Instance.GlobalConfig.SelectStar2LevelPassLevel;
        var isNext = CommonUtils.IsPassedLevel(level) && CommonUtils.IsLevelUnlocked(level + 1) && !CommonUtils.IsPassedLevel(level + 1);
        if (!isNext || Guides.IsFinished(GuideStepEnum.E_CollectFrag))
            return false;
        AutoOpenLevelStartUI(level + 1);
        return true;
    }

    private static bool IsItemStoreGuiderDue =>
        !Guides.IsFinished(GuideStepEnum.E_BoostStore)
        && Manager<StoreUIModel>.Instance.IsBoostUnlocked(SuperCook)
        && Manager<StoreUIModel>.Instance.IsBoostFreeBuy(SuperCook);

    private static bool ShowItemStoreGuider() => Guides.TryShowGuide(
        new WorldGuideData(GuideStepEnum.E_BoostStore, Home?.Object.Find("LeftUI/ShopButton"), static () => StoreUIController.Open(StoreUIController.StoreType.Boost))
        {
            TutorialId = BoostStoreTutorial,
            IsSave = false,
            SubStep = 1,
            Look = new GuideLook { HasCircle = true },
        });

    /// <summary>The player has asked for the next level when they left the last one.</summary>
    private bool IsNextLevelWanted =>
        CommonUtils.IsPassedLevel(Client.CurrentLastFightLevelId) && (_parm.RecommendLevel || _parm.IsCompletedReunlockLevel);

    private void OpenNextLevel()
    {
        _parm.RecommendLevel = _parm.IsCompletedReunlockLevel = false;

        // Whoever has opened the album while the rewards flew wants to read it.
        if (IsHomeFree() && LevelRoad.FindNextAfter(Client.CurrentLastFightLevelId) is { } next)
            AutoOpenLevelStartUI(next.StaticData.LevelId);
    }

    /// <summary>Or else they want to improve the kitchen in which they have lost.</summary>
    private void CheckUpgradeTab()
    {
        var last = Client.CurrentLastFightLevelId;
        if ((CommonUtils.IsPassedLevel(last) && Client.LastLevelSuccess) || !_parm.OpenFoodCookerWindow)
            return;
        _parm.OpenFoodCookerWindow = false;
        CookingDataUtils.OpenCookingStart(OpenLevelUIEvent.Tab.Upgrade, last);
    }

    /// <summary>After a won level, for which the player has not seen a video yet, the same as after a lost one.</summary>
    private void CheckShowAds()
    {
        var ads = Manager<AdLogicManager>.Instance;
        var mayShowClip = ads.ShouldShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene, withBI: true);
        var wasWon = Client.IsLastLevelSuccess;
        if (Client.IsDoubleCoin || !wasWon || Home is null)
        {
            BindUiPop();
            return;
        }

        if (TryOpenBox(LastCheck()))
        {
            BindUiPop();
            return;
        }

        if (mayShowClip)
            ads.TryShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene);
        StartRoutine(LastCheck());
    }

    private IEnumerator<Wait?> LastCheck()
    {
        yield return Wait.EndOfFrame;
        BindUiPop();
    }
}

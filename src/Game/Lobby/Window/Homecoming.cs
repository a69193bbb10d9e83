using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.HourlyBonus;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Windows;
using Quillo.Game.Calendar;
using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Guides;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Level.Choice;
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Offers.Starter;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Social;
using Quillo.Game.Social.Letters;
using Quillo.Game.Store;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Window;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Lobby.Window;

/// <summary>
/// What happens by itself when the player comes home, once a stay. First they get what they have earned; and whoever can pay
/// for a piece of the room after a won level, and has not asked for the next one, has come home for that. Else each step may
/// show something, and only when it has nothing to show does the next one get its turn. At the end, the other windows that
/// open by themselves have theirs.
/// </summary>
public sealed class Homecoming : Behaviour
{
    private const int SuperCook = 1;
    private const int BoostStoreTutorial = 200;
    private const float SecondsUntilButtons = 0.6f;

    /// <summary>So long a new button is seen to fly in and to land.</summary>
    private const float SecondsOfArrival = 1;

    private UIDecorationMainControllerWorld _world = null!;
    private EnterWorldParm _parm = null!;
    private RewardsOfLevel _rewards = null!;

    private PopVisit _visit = null!;
    private PopVisit? _begun;

    private bool _isOfferDue;
    private bool _isOfferDueAfterNext;

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    private static PopUIManager Popups => Manager<PopUIManager>.Instance;

    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    private static UIDecorationMainController? Home => UIDecorationMainController.Opened;

    private static RoomLevel? Room => GlobalSystem<LevelManager>.Instance.CurrentRoomLevel;

    /// <summary>Nothing comes between a finished room and its reward.</summary>
    private static bool IsRoomCelebrated => Room is { IsCelebrationDue: true };

    /// <summary>The home's window is away for that long.</summary>
    private static bool IsStoryTold => GlobalSystem<StorySubSystem>.Instance.IsShowing;

    private static bool IsStoreGuideDue =>
        !Guides.IsFinished(GuideStepEnum.E_BoostStore)
        && Manager<StoreUIModel>.Instance.IsBoostUnlocked(SuperCook)
        && Manager<StoreUIModel>.Instance.IsBoostFreeBuy(SuperCook);

    /// <summary>The player has asked for the next level when they left the last one.</summary>
    private bool IsNextLevelWanted =>
        CommonUtils.IsPassedLevel(Client.CurrentLastFightLevelId) && (_parm.RecommendLevel || _parm.IsCompletedReunlockLevel);

    /// <summary>
    /// A level has just paid for a piece of the room, or for the broom: nothing comes before that but the next level, for players
    /// who want it and have furnished a place already.
    /// </summary>
    private bool IsRoomFirst =>
        _parm.RewardCompletedLevelId > 0
        && !(IsNextLevelWanted && GlobalSystem<GuideSubSystem>.Instance.IsFinished(GuideId.FirstSelectItem))
        && Room is { CanPayNext: true };

    /// <summary>The player has won a level after which nobody had anything to tell.</summary>
    private bool IsQuietVictory =>
        _parm.RewardCompletedLevelId > 0
        && GlobalSystem<DataVisiter>.Instance.GetTableTamselStory((int)TamselStoryType.LeaveCookingToRoom, $"{_parm.RewardCompletedLevelId}") is null;

    /// <summary>The home has opened for a new stay.</summary>
    /// <param name="world">The home.</param>
    /// <param name="pointsAtCleaning">Whether newcomers are shown the broom, once nothing flies any more.</param>
    public void Begin(UIDecorationMainControllerWorld world, bool pointsAtCleaning)
    {
        (_world, _parm) = (world, world.Parm);
        _begun = _parm.IsFromHome ? Popups.Visit : null;
        Popups.End();
        _rewards = new RewardsOfLevel(_parm);
        ReadHowLevelWasLeft();
        StartRoutine(Arrive(pointsAtCleaning));
    }

    /// <summary>Reading it forgets it, so it is read at once: a stay in which something else comes first leaves no clip to the next one.</summary>
    private void ReadHowLevelWasLeft()
    {
        var ads = Manager<AdLogicManager>.Instance;
        var (isBack, isBackFromUpgrade) = (Client.IsFinishLevelJustNow, Client.IsBackFromUpgrade);
        var (isWon, isPaidByVideo) = (Client.IsLastLevelSuccess, Client.IsDoubleCoin);
        _isOfferDue = isBackFromUpgrade || (isBack && ads.ReturnChooseSceneState);
        _isOfferDueAfterNext = isWon && !isPaidByVideo && IsNextLevelWanted;
        ads.ReturnChooseSceneState = false;
    }

    private IEnumerator<Wait?> Arrive(bool pointsAtCleaning)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Until(static () => !IsRoomCelebrated);
        Manager<StoreUIModel>.Instance.CheckVerifyUnfulfilledPayments();
        Manager<MailModel>.Instance.RequestMailList();
        Manager<FBModel>.Instance.LookForGifts();
        Manager<ActivityModel>.Instance.RequestActivityInfosFromServer();
        Manager<LatePrizes>.Instance.Count();
        Manager<SaleModel>.Instance.RequestActivityInfosFromServer();
        Manager<StoreSaleModel>.Instance.RequestActivityInfosFromServer();
        Manager<PobingManager>.Instance.InitPobingStartTimeAndActiveState();
        Manager<FSModel>.Instance.FetchAhead();
        ShowTipBesidePlace();
        var isRewarded = FlyRewards();
        if (isRewarded)
        {
            yield return Wait.Seconds(_rewards.Seconds);
            yield return Wait.Until(static () => !EffectManager.IsFlying);
        }

        // What the player has asked for comes before all that the home wants to show.
        if (OpenWantedUpgrades())
        {
            yield return Wait.Frame;
            yield return Wait.Frame;
            yield return Wait.Until(static () => LevelPropertyController.Opened is null && !IsStoryTold);
        }
        else if (!isRewarded)
        {
            // The buttons are put up in the next frame. The first window would hide how a new one comes.
            yield return Wait.Frame;
            if (Home is { HasNewButton: true })
                yield return Wait.Seconds(SecondsOfArrival);
        }

        Home?.EndArrival(pointsAtCleaning);

        // Whoever is being shown the home stays there.
        if (GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide())
        {
            _parm.RecommendLevel = false;
            yield break;
        }

        _visit = Popups.Begin(_world, PopUIManager.ReadSteps(), _begun);
        while (Popups.IsShowing)
            yield return Wait.Frame;
        if (IsRoomFirst)
        {
            _parm.RecommendLevel = _parm.IsCompletedReunlockLevel = false;
            yield break;
        }

        // Whoever has tapped on while the rewards flew no longer sees what the home would point at.
        var isGuided = Home is { IsInFront: true } home && ((IsQuietVictory && home.TryShowEnterBubbleTreeGuide()) || home.TryShowEnterChapterMapGuide());
        if (isGuided)
            yield break;

        // The elephant passes by at this return only, and other offers come last: by then, most players are in the next level.
        if (Manager<PobingManager>.Instance.IsExclusivePackDue && IsHomeFree())
            yield return Wait.For(StartRoutine(_visit.AskFirst(nameof(CheckPobingBigPrize), isReplacement: false)));

        // The pack for beginners takes the place of the box at the door after the first lost level of a day.
        if (_isOfferDue && IsHomeFree())
            yield return Wait.For(StartRoutine(_visit.AskFirst(nameof(CheckStarterPackFailedTip), isReplacement: SeeADSGetBoxController.IsThere)));
        if (!ShowOfferBeforeNext())
            StartRoutine(ShowWhatIsNext());
    }

    private IEnumerator<Wait?> ShowWhatIsNext()
    {
        if (Guides.CurrentStep is GuideStepEnum.E_Gallery or GuideStepEnum.E_HourlyBonus || OpenFirstLevelWithStars())
        {
            EndWithPopups();
            yield break;
        }

        // The buttons around the room glide in. Whoever has tapped on by then is shown around another time.
        if (IsStoreGuideDue || HourlyBonusButton.IsGuideDue)
            yield return Wait.Seconds(SecondsUntilButtons);
        if (IsHomeFree() && _visit.HasRoomFor(PopKind.News) && (ShowStoreGuide() || ShowHourlyBonusGuide()))
        {
            _visit.Count(PopKind.News);
            yield return Wait.Until(IsGuideOver);
            EndWithPopups();
            yield break;
        }

        if (ShowAlbumGuide())
        {
            _visit.Count(PopKind.News);
            EndWithPopups();
            yield break;
        }

        Manager<MailModel>.Instance.RequestMailList();
        Manager<FBModel>.Instance.LookForGifts();
        if (IsNextLevelWanted)
        {
            yield return Wait.EndOfFrame;
            OpenNextLevel();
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

        ShowOfferAfterNext();
    }

    private static IEnumerator<Wait?> EndAfterFrame()
    {
        yield return Wait.EndOfFrame;
        EndWithPopups();
    }

    /// <summary>From now on, windows may open by themselves.</summary>
    private static void EndWithPopups() => Popups.BindUiPop();

    /// <summary>The room is dirty, and the player can pay for the broom.</summary>
    private static bool IsBroomWaiting => Room is { IsCleaned: false } room && room.CheckClean() == LevelError.Success;

    /// <summary>Nothing that opens by itself comes over what the player is doing.</summary>
    private static bool IsHomeFree() => Home is null ? !IsStoryTold : PopVisit.IsHomeFree();

    /// <summary>Who comes without a win, and can pay for no place, reads beside one what does. After a win they have just seen it.</summary>
    private void ShowTipBesidePlace()
    {
        if (_parm.RewardCompletedLevelId > 0)
            return;
        if (Client.IsInFoodStreet)
            Home?.TellWhatPays("&key.UI_Special_Tips_Node_Street");
        else if (LevelRoad.PaysStars)
            Home?.TellWhatPays("&key.UI_Special_Tips_Node");
    }

    private bool FlyRewards() =>
        CurrencyUtils.InsUi is not null
        && Home is { } home
        && _world.FindRestaurant(_parm.MapId) is not null
        && _parm.RewardCompletedLevelId > 0
        && _rewards.Fly(home.PlayButton.Transform.Position);

    /// <summary>The level in which the player gets to know stars is opened for them, once.</summary>
    private bool OpenFirstLevelWithStars()
    {
        var level = Manager<GameConfigManager>.Instance.GlobalConfig.SelectStar2LevelPassLevel;
        var isNext = CommonUtils.IsPassedLevel(level) && CommonUtils.IsLevelUnlocked(level + 1) && !CommonUtils.IsPassedLevel(level + 1);
        if (!isNext
            || Guides.IsFinished(GuideStepEnum.E_CollectFrag)
            || !_visit.HasRoomFor(PopKind.News)
            || LevelRoad.Find(cell => cell.StaticData.LevelId == level + 1) is not { IsHere: true } next)
            return false;
        OpenLevel(next);
        return true;
    }

    private static bool ShowStoreGuide() => IsStoreGuideDue && Guides.TryShowGuide(
        new WorldGuideData(GuideStepEnum.E_BoostStore, Home?.Object.Find("LeftUI/ShopButton"), static () => StoreUIController.Open(StoreUIController.StoreType.Boost))
        {
            TutorialId = BoostStoreTutorial,
            IsSave = false,
            SubStep = 1,
            Look = new GuideLook { HasCircle = true },
        });

    private static bool ShowHourlyBonusGuide() => Home is { } home && HourlyBonusButton.TryShowGuide(home.Object);

    /// <summary>The player has followed the guide to the end, and closed what it led to.</summary>
    private static bool IsGuideOver() =>
        Guides.CurrentStep is null
        && Manager<UIManager>.Instance.FindWindow<StoreUIController>("Common") is not { IsOpen: true }
        && Manager<UIManager>.Instance.FindWindow<Notice4Controller>("Common") is not { IsOpen: true };

    /// <summary>Whoever has just lost wants to try again, and whoever comes into a new room to clean it, not to be shown around.</summary>
    private static bool ShowAlbumGuide() =>
        IsHomeFree() && !Client.IsAfterDefeat && !IsBroomWaiting && Manager<GalleryGuider>.Instance.StartGuiderOnMainUIIcon(GalleryEntry.FindButton(Home?.Object));

    private void OpenNextLevel()
    {
        // Whoever has asked for it gets it, however much they have earned before.
        var isAskedFor = _parm.RecommendLevel;
        var mayOpen = isAskedFor || _visit.HasRoomFor(PopKind.News);
        _parm.RecommendLevel = _parm.IsCompletedReunlockLevel = false;

        // Whoever has opened the album while the rewards flew wants to read it, and nobody is sent to another town unasked.
        if (mayOpen && IsHomeFree() && LevelRoad.FindNextAfter(Client.CurrentLastFightLevelId) is { } next && (next.IsHere || isAskedFor))
            OpenLevel(next, isAskedFor);
    }

    /// <summary>What the player has asked for takes no room from the news.</summary>
    private void OpenLevel(NextLevel next, bool isAskedFor = false)
    {
        // Whoever has tapped a place in the meantime wants to furnish.
        if (Home is { IsFurnishing: true } or { IsInMoment: true } || IsStoryTold)
            return;
        if (!isAskedFor)
            _visit.Count(PopKind.News);
        Manager<EventDispatcher>.Instance.DispatchEvent(new CloseLevelPropertyEvent());
        if (next.IsHere)
            Manager<EventDispatcher>.Instance.DispatchEvent(new OpenLevelUIEvent(OpenLevelUIEvent.Tab.Level, next.LevelId));
        else
            LevelRoad.Open(next);
    }

    /// <summary>Those of the kitchen in which the player has lost, if they want to improve it; false when they do not.</summary>
    private bool OpenWantedUpgrades()
    {
        var last = Client.CurrentLastFightLevelId;
        var isAskedFor = _parm.OpenFoodCookerWindow;
        _parm.OpenFoodCookerWindow = false;
        if (!isAskedFor || (CommonUtils.IsPassedLevel(last) && Client.LastLevelSuccess))
            return false;
        CookingDataUtils.OpenCookingStart(OpenLevelUIEvent.Tab.Upgrade, last);
        return true;
    }

    /// <summary>Whoever has lost a level, or wants the next one, may find a box at the door, or else see a clip of the street.</summary>
    private bool ShowOfferBeforeNext()
    {
        if (!_isOfferDue || !IsHomeFree())
            return false;
        if (OpenBoxAtDoor(ShowWhatIsNext()))
            return true;
        ShowClip();
        return false;
    }

    /// <summary>
    /// The same for players who have won, have seen no video for it, and stay at home after all when the next level is offered.
    /// Whoever has left a won level by its cross is left alone.
    /// </summary>
    private void ShowOfferAfterNext()
    {
        var mayShowClip = Manager<AdLogicManager>.Instance.ShouldShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene, withBI: true);
        if (!_isOfferDueAfterNext || Home is null || OpenBoxAtDoor(EndAfterFrame()))
        {
            EndWithPopups();
            return;
        }

        if (mayShowClip)
            ShowClip();
        StartRoutine(EndAfterFrame());
    }

    /// <summary>An offer like others; what comes next waits until it is closed.</summary>
    private bool OpenBoxAtDoor(IEnumerator<Wait?> next)
    {
        if (!_visit.HasRoomFor(PopKind.Offer) || SeeADSGetBoxController.Open(next) is null)
            return false;
        _visit.Count(PopKind.Offer);
        return true;
    }

    private void ShowClip()
    {
        if (_visit.HasRoomFor(PopKind.Offer) && Manager<AdLogicManager>.Instance.TryShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene))
            _visit.Count(PopKind.Offer);
    }
}

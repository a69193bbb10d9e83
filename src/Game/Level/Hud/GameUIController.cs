using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Home.Stories;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Rules;
using Quillo.Game.Level.Windows;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.Store;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Level.Hud;

/// <summary>
/// What the player sees around the kitchen: goal, guests or seconds left, combo, boosts and the pause button. It also
/// notices when nothing is left, and ends the level.
/// </summary>
public class GameUIController : UIWindowController, IApplicationListener, IUpdate
{
    private const int NothingShown = -1;

    /// <summary>Until the curtain has cleared the kitchen.</summary>
    private const float SecondsBeforeStory = 0.65f;

    private const float ProgressSeconds = 0.5f;

    private static readonly string[] GoalMarkers = ["targetcoin", "targetdish", "targetpraise", "targetcombo"];
    private static readonly string[] LimitIcons = ["throw", "scorch", "angry", "all"];

    private RewardFlights _flights = null!;
    private ComboDisplay _combo = null!;
    private StartBoostIcons _startBoosts = null!;
    private Label _remainCount = null!;
    private Label _progressText = null!;
    private ProgressBar _progressSlider = null!;
    private SceneObject _noticeTS = null!;
    private Tween? _progress;
    private int _lastRemain = NothingShown;
    private bool _isGoalReached;
    private bool _showsFreeSmallFood;

    private static GameEventDispatcher Bus => Manager<GameEventDispatcher>.Instance;

    public LevelCollection LevelCollection { get; private set; } = null!;

    /// <summary>The end of the level was told, and not undone since.</summary>
    public bool IsGameEnd { get; set; }

    /// <summary>Where everything flies that counts for the goal.</summary>
    public SceneObject FlyGoalTS { get; private set; } = null!;

    /// <summary>The button for cupcakes.</summary>
    public SceneObject SmallFoodTS { get; private set; } = null!;

    /// <summary>The button for cake.</summary>
    public SceneObject BigFoodTS { get; private set; } = null!;

    /// <summary>The clock of a timed level.</summary>
    public SceneObject? GameTimeIconTs => GetItem("TopGameUI/Image/Time");

    /// <summary>The number of dishes in a row.</summary>
    public SceneObject? GameComboTs => GetItem("TopGameUI/Image/Combo/ComboSlider_1/ComboTimeGroup/BgImage/ComboTimeText");

    /// <summary>Guests get endless cupcakes by themselves. Once those have stopped, the player's own ones are there as ever.</summary>
    private bool IsSmallFoodFree => LevelCollection.IsHaveFreeBoost(BoostTypeEnum.E_InfinityMagicCandy) && !LevelCollection.CustomerMgr.HaveTreatsStopped;

    private bool IsTimeType => LevelCollection.CopyConfig.TimeOut != 0;

    public void Init(LevelCollection level)
    {
        LevelCollection = level;
        level.GameUICtr = this;
        _lastRemain = NothingShown;
        IsGameEnd = false;
        GetItem("PauseButton")?.SetActive(level.LevelId != LevelIds.First);
        _noticeTS.SetActive(false);
        _remainCount.SetNumber(IsTimeType ? level.CopyConfig.TimeOut : level.CustomerMgr.GetUnservedCustomerCount());
        GetItem("TopGameUI/Image/Time")?.SetActive(IsTimeType);
        GetItem("TopGameUI/Image/Customer")?.SetActive(!IsTimeType);
        RefreshFoodBoostUI();
        SmallFoodTS.SetActive(GameHelper.CheckIsBoostUnlock(level, BoostTypeEnum.E_SmallFood));
        BigFoodTS.SetActive(GameHelper.CheckIsBoostUnlock(level, BoostTypeEnum.E_BigFood));
        _startBoosts.ShowInTurn(level.LevelResult.StartBoosts);
        RefreshSmallFoodMode();
        _combo.Init(level);
        Manager<GameItemPool>.Instance.HideAll();
        PrivateInit();
    }

    public void ResetByGame() => Init(LevelCollection);

    public void Tick()
    {
        var remain = IsTimeType
            ? (int)MathF.Floor(LevelCollection.CopyConfig.TimeOut - LevelCollection.SceneFsmGame.SceneTotalElapseTime)
            : LevelCollection.CustomerMgr.GetLeftCustomerCount();

        // Whoever has everything still eats at the counter.
        var shown = IsTimeType ? remain : LevelCollection.CustomerMgr.GetUnservedCustomerCount();
        if (shown >= 0 && shown != _lastRemain)
        {
            _remainCount.SetNumber(shown);
            _lastRemain = shown;
            if (IsTimeType && shown is > 0 and <= GameCommonConst.C_ShowCloseTime)
                Play(SfxNameConst.countdown);
        }

        RefreshNoticeTS(shown > 0 && shown <= (IsTimeType ? GameCommonConst.C_ShowCloseTime : GameCommonConst.C_ShowCloseCustomerCount));
        if (remain >= 1)
            IsGameEnd = false;
        else if (!IsGameEnd && !LevelCollection.DeskCtr.Dishes.IfHasFoodFlying())
            EndLevel();
    }

    /// <summary>Answers a tap that a guide hands on, if a treat lies there.</summary>
    public void CheckClickEvent(Vector2 place)
    {
        foreach (var treat in new[] { SmallFoodTS, BigFoodTS })
        {
            if (treat.ActiveInTree && treat.Transform.Contains(place))
                treat.Get<Button>()?.Click();
        }
    }

    /// <summary>Where a boost stands with which the level began; null for one that does not show.</summary>
    public SceneObject? FindStartBoost(BoostTypeEnum boost) =>
        boost == BoostTypeEnum.E_SmallFood ? SmallFoodTS : _startBoosts.Find(boost);

    public void SetComboCount(int count) => _combo.SetCount(count);

    public void WarnOfComboEnd() => _combo.Tremble();

    public void BreakCombo() => _combo.Break();

    /// <param name="fraction">The part of the time for the next dish that is left.</param>
    public void SetComboProgressValue(float fraction) => _combo.SetProgress(fraction);

    public void ResetComboUI() => _combo.Reset();

    /// <summary>What nobody at the counter could have now is pale, and a level that has ended has no break.</summary>
    public void Update()
    {
        if (LevelCollection is not { CustomerMgr: { } guests })
            return;
        GetItem("PauseButton")?.SetActive(LevelCollection.LevelId != LevelIds.First && !IsGameEnd);
        if (_showsFreeSmallFood != IsSmallFoodFree)
            RefreshSmallFoodMode();
        SmallFoodTS.Find("Icon")!.Get<Image>()!.Grey = IsGameEnd || (!IsSmallFoodFree && (!guests.CanUseTreat || GameHelper.GetBoostCount(BoostTypeEnum.E_SmallFood) == 0));
        BigFoodTS.Find("Icon")!.Get<Image>()!.Grey = IsGameEnd || (!guests.CanUseBigFood && GameHelper.GetBoostCount(BoostTypeEnum.E_BigFood) > 0);
    }

    public void RefreshFoodBoostUI()
    {
        GetItem<Label>("CakeButton/Text")?.SetNumber(GameHelper.GetBoostCount(BoostTypeEnum.E_SmallFood));
        GetItem<Label>("CakeButton2/Text")?.SetNumber(GameHelper.GetBoostCount(BoostTypeEnum.E_BigFood));
    }

    /// <summary>Shows the boosts with which the level began, all at once.</summary>
    public void RefreshBoostIconVisible() => _startBoosts.Show(LevelCollection.LevelResult.StartBoosts);

    /// <summary>A dish has reached a guest.</summary>
    public void OnPrivideFood(Customer customer)
    {
        if (LevelCollection.LevelResult.PassType == GamePassTypeEnum.E_Dish)
            _flights.FlyDish(customer);
    }

    /// <summary>A guest pays.</summary>
    public void OnOrderFinish(Customer customer)
    {
        var goal = LevelCollection.LevelResult.PassType;
        if (goal == GamePassTypeEnum.E_Happy && customer.GetCurrentPatienceStage() == PatienceStageEnum.E_Happy)
            _flights.FlyLike(customer);
        else if (goal == GamePassTypeEnum.E_Coin && customer.OrderController.FreezedOrderFoodIndexList.Count > 0)
            _flights.FlyCoin(customer, LevelCollection.LevelResult.LastPayment);
    }

    public void OnCombo(Customer customer, int comboCount)
    {
        var goal = LevelCollection.LevelResult.PassType;
        if (goal == GamePassTypeEnum.E_Coin)
            SetProgressValue(LevelCollection.LevelResult.CurrentScore);
        else if (goal == GamePassTypeEnum.E_ComboCoin && GameHelper.GetComboReward(LevelCollection, comboCount) is > 0 and var reward)
            _flights.FlyCoin(customer, reward);
    }

    /// <inheritdoc cref="RewardFlights.FlySmallFood"/>
    public void FlySmallFoodEffect(Vector2 target, Action? landed) => _flights.FlySmallFood(target, landed);

    /// <inheritdoc cref="RewardFlights.ShowBigFood"/>
    public void FlyBigFoodEffect(Action? shown) => _flights.ShowBigFood(shown);

    /// <summary>Lets the story speak before the level begins. Nobody else can start the level meanwhile.</summary>
    public void ShowTamselStory() => StartRoutine(CoShowStory());

    /// <summary>Lets an event show what the player would lose, or miss, by giving up.</summary>
    /// <param name="goBack">The player would rather go on.</param>
    /// <param name="giveUp">The player gives up all the same.</param>
    /// <returns>False when no event has anything to say; the caller goes on then.</returns>
    public bool TryWaringBeforeFailing(Action? goBack, Action giveUp) =>
        LevelCollection.ActivityType != EActivityType.OPS_EVENT_TYPE_MASTER_CUP
        && ActivityUtils.WarnBeforeFailing(LevelCollection, goBack, giveUp);

    /// <summary>Tells that another guest comes in, counted from 1.</summary>
    public virtual void ActionWhenCustomerWalkIn(int count)
    {
    }

    /// <summary>Moves the goal bar to a score.</summary>
    public virtual void SetProgressValue(int value)
    {
        var goal = LevelCollection.CopyConfig.LevelPassValue;
        if (value >= goal && !_isGoalReached)
            Play(SfxNameConst.target_reached);
        _isGoalReached = value >= goal;
        _progress?.Stop();
        _progress = Stage.Tweens
            .Number(_progressSlider.Value, (float)value / goal, ProgressSeconds, _progressSlider.JumpTo, Ease.Linear, Object)
            .Then(() => _progressText.Text = ProgressOf(value));
    }

    /// <summary>Opens the break, where the level has one and runs.</summary>
    public void TakeBreak()
    {
        if (LevelCollection is { LevelId: not LevelIds.First, SceneFsmGame.IsPause: false })
            OpenPause();
    }

    public void OnPause(bool paused)
    {
        if (paused)
            TakeBreak();
    }

    public override bool OnBack()
    {
        TakeBreak();
        return true;
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BackEventManager.Subscribe(OnBack, priority: 0, nameof(GameUIController));
        _remainCount = GetItem<Label>("TopGameUI/Image/NumberText")!;
        _progressText = GetItem<Label>("TopGameUI/Image/Slider/NumberText")!;
        _progressSlider = GetItem<ProgressBar>("TopGameUI/Image/Slider")!;
        _noticeTS = GetItem("TopGameUI/TimeUp")!;
        _combo = new ComboDisplay(GetItem("TopGameUI/Image/Combo")!);
        _startBoosts = new StartBoostIcons(GetItem("Buff")!, _combo);
        _flights = new RewardFlights(this);
        Object.Hear(RefreshFoodBoostUI, StoreUIModel.BoostsBought, StoreUIModel.PurchaseEnded);
        SmallFoodTS = BindEvent("CakeButton", _ => OnClickSmallFood())!;
        BigFoodTS = BindEvent("CakeButton2", _ => OnClickBigFood())!;
        BindEvent("PauseButton", _ => OpenPause());
        foreach (var icon in _startBoosts.All)
            BindEvent(StartBoostIcons.FreeMark, _ => TellThatBoostIsFree(), icon);
    }

    /// <summary>What stands on the goal bar.</summary>
    protected virtual string ProgressOf(int score) => $"{Utils.FormatNumber(score)}/{Utils.FormatNumber(LevelCollection.CopyConfig.LevelPassValue)}";

    /// <summary>Shows the goal and the rule of the level.</summary>
    protected virtual void PrivateInit()
    {
        var rules = LevelCollection.CopyConfig;
        for (var i = 0; i < LimitIcons.Length; i++)
            GetItem("TopGameUI/Image/Limit/" + LimitIcons[i])?.SetActive(rules.LevelFailType == i + 1);
        for (var i = 0; i < GoalMarkers.Length; i++)
        {
            var marker = GetItem("TopGameUI/Image/Slider/" + GoalMarkers[i])!;
            marker.SetActive(i == rules.LevelPassType);
            if (i == rules.LevelPassType)
                FlyGoalTS = marker;
        }

        FlyGoalTS.Get<Image>()!.Sprite = GoalView.PictureOf(LevelCollection);
        _isGoalReached = false;
        _progress?.Stop();
        _progressSlider.JumpTo(0);
        _progressText.Text = ProgressOf(0);
    }

    protected override void OnCloseWindow(bool destroy) => Manager<GameItemPool>.Instance.HideAll();

    protected override void OnDestroyed() => BackEventManager.UnSubscribe(OnBack, priority: 0);

    private void EndLevel()
    {
        var guides = Manager<GameGuideManager>.Instance;
        if (guides.ExplainsLoss || LevelCollection.SceneFsmGame.IsPause)
            return;
        guides.OnGuideEnded();

        // Whoever answers may bring the level back, so this comes first.
        IsGameEnd = true;
        Bus.Dispatch(GameEventConst.C_GameEnd);
    }

    private void RefreshNoticeTS(bool visible)
    {
        if (_noticeTS.ActiveSelf == visible)
            return;
        _noticeTS.SetActive(visible);
        if (!visible)
            return;
        Play(SfxNameConst.last_orders);
        GetItem<Label>("barText", _noticeTS)!.Text = IsTimeType ? "&key.UI_cookingtask_time_up" : "&key.UI_cookingtask_closed";
        _noticeTS.Get<Animator>()?.Play("TimeUp_over");
    }

    /// <summary>With endless cupcakes the guests get them by themselves.</summary>
    private void RefreshSmallFoodMode()
    {
        _showsFreeSmallFood = IsSmallFoodFree;
        if (_showsFreeSmallFood)
            SmallFoodTS.SetActive(true);
        GetItem("Text", SmallFoodTS)?.SetActive(!_showsFreeSmallFood);
        GetItem("UnlimitedState", SmallFoodTS)?.SetActive(_showsFreeSmallFood);
    }

    private void OnClickSmallFood()
    {
        Tell(GGEventTypeEnum.TouchSmallFoodButton);
        if (IsSmallFoodFree)
            TellThatBoostIsFree();
        else if (!IsGameEnd)
            GameHelper.UseBoost(BoostTypeEnum.E_SmallFood);
    }

    /// <summary>The player wonders about a boost that an event gives. The level waits until they have read on.</summary>
    private void TellThatBoostIsFree()
    {
        if (IsGameEnd || LevelCollection.SceneFsmGame.IsPause)
            return;
        Bus.Dispatch(GameEventConst.C_GamePause);
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
        {
            DescString = "&key.UI_winstreak_boost_enabled",
            OKButtonText = "&key.UI_button_continue",
            OKCallback = static () => Bus.Dispatch(GameEventConst.C_GameResume),
            HasCloseButton = false,
        });
    }

    private void OnClickBigFood()
    {
        Tell(GGEventTypeEnum.TouchBigFoodButton);
        if (!IsGameEnd && !GameHelper.UseBoost(BoostTypeEnum.E_BigFood))
            BigMagicPuddingStoreController.Open(LevelCollection);
    }

    private void OpenPause()
    {
        if (!Manager<GameGuideManager>.Instance.StopsTime && !IsGameEnd && ActivityUtils.OnClickPause(LevelCollection))
            PauseController.Open(LevelCollection);
    }

    private static void Play(string sound) => Manager<AudioManager>.Instance.PlaySound(sound);

    private static void Tell(GGEventTypeEnum type) => Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(type));

    /// <summary>The first guests are on their way while the curtain clears, unless somebody has something to say before.</summary>
    private IEnumerator<Wait?> CoShowStory()
    {
        var level = LevelCollection.LevelId;
        var start = new GuideGameEvent(GGEventTypeEnum.LevelStart, level);
        var stories = GlobalSystem<StorySubSystem>.Instance;
        var game = LevelCollection.SceneFsmGame;
        game.Hold(this);
        yield return Wait.EndOfFrame;
        if (stories.IfCanStartTamselStory(TamselStoryType.EnterCooking, $"{level}") || Manager<GameGuideManager>.Instance.IsDue(start))
            yield return Wait.Seconds(SecondsBeforeStory);
        var isTold = false;
        stories.StartTamselStory(TamselStoryType.EnterCooking, $"{level}", () => isTold = true);
        yield return Wait.Until(() => isTold);
        if (LevelCollection.IsMainKind)
            yield return Wait.For(StartRoutine(ActivityUtils.ShowInLevel(LevelCollection, Object.Find("EventCounters")!)));
        game.Release(this);
        Play(SfxNameConst.level_start);
        Manager<GameGuideManager>.Instance.OnGameEvent(start);
    }
}

/*
 * Drives a cooking level from entry to exit. Enter has Build create the parts, takes the price and
 * calls Begin; from then on Update hands scaled time to desk, guests, combos and robot until Exit
 * tears the level down. What happens in between arrives as game events, whose handlers Build
 * subscribes and Exit drops. The end event leads to a win, a second chance or a failure, and a
 * retry resets the same LevelCollection and passes through Begin again. The pause flag and the
 * list of holders together decide whether time moves.
 */
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Desk;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Level.Pool;
using Quillo.Game.Level.Robot;
using Quillo.Game.Level.Rules;
using Quillo.Game.Level.Windows;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Level;

/// <summary>Runs cooking levels: builds one, lets its parts live, hears what happens in it, and decides how it ends.</summary>
public sealed class MyTinyGame
{
    /// <summary>What has lost a level is seen for so long before a window covers it.</summary>
    private const float SecondsOfMistake = 0.6f;

    /// <summary>
    /// Build and Exit both loop over this one list, so an event added here is subscribed and
    /// dropped without further code.
    /// </summary>
    private readonly (string Key, Delegate Handler)[] _listeners;
    /// <summary>
    /// A list and not a set: a holder that holds twice must release twice before the level goes on.
    /// </summary>
    private readonly List<object> _holders = [];
    private BoostEffects _boosts = null!;
    /// <summary>
    /// True from the end of Build until Exit. Outside that span Update, Pause, Resume and Exit do
    /// nothing.
    /// </summary>
    private bool _isInit;
    private bool _isPaused;

    /// <summary>
    /// Each handler's parameters must fit what is dispatched under its key. A half-done order
    /// shares the handler of a finished one, so both count alike here.
    /// </summary>
    public MyTinyGame() => _listeners =
    [
        (GameEventConst.C_GameEnd, OnGameEnd),
        (GameEventConst.C_Combo, (Action<Customer, int>)OnCombo),
        (GameEventConst.C_OrderFinish, (Action<Customer>)OnOrderFinish),
        (GameEventConst.C_ProvideFood, (Action<int, Customer>)OnProvideFood),
        (GameEventConst.C_GamePause, Pause),
        (GameEventConst.C_GameResume, Resume),
        (GameEventConst.C_UseBoost, (Action<BoostTypeEnum>)OnUseBoost),
        (GameEventConst.C_UseVideoBoost, (Action<BoostTypeEnum>)OnUseVideoBoost),
        (GameEventConst.C_OrderHalfDone, (Action<Customer>)OnOrderFinish),
        (GameEventConst.C_GameReset, (Action<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>)OnGameReset),
    ];

    /// <summary>Level time since the level began, in seconds.</summary>
    public float SceneTotalElapseTime { get; set; }

    /// <summary>The running level, or the last one; null before the first.</summary>
    public LevelCollection? LvCollection { get; private set; }

    /// <summary>The automatic player of the running level.</summary>
    public RobotController Robot { get; private set; } = null!;

    /// <summary>The level stands still.</summary>
    public bool IsPause => _isPaused || _holders.Count > 0;

    /// <summary>How many times faster than usual the level runs.</summary>
    public float GameSpeedRatio { get; private set; } = 1;

    private static GameEventDispatcher Bus => Manager<GameEventDispatcher>.Instance;

    /// <summary>Builds a level and lets it begin.</summary>
    public void Enter(EnterGameParm parm)
    {
        // Both flags outlive a level in the manager, so they are cleared before the new one
        // starts.
        var client = Manager<ClientMgr>.Instance;
        client.IsLastLevelSuccess = false;
        client.IsDoubleCoin = false;
        ActivityUtils.Join(parm);
        if (parm.ActivityType is EActivityType.NONE or EActivityType.OPS_EVENT_TYPE_COLLECTION_RANK)
            ActivityUtils.OnLevelStart(parm.LevelID);
        var level = new LevelCollection(parm.LevelID, parm.BoostIds, parm.FreeBoostIds, parm.ActivityLevelId, parm.ActivityType);
        Build(level);
        Manager<GameBIManager>.Instance.ParseWinStreakBI(level);
        // Energy and entry are paid after Build, so a missing map or window throws before anything
        // is taken.
        if (level.IsMainKind)
            TakeEnergy(level);
        ActivityUtils.PayEntry(level);
        Begin();
    }

    /// <summary>
    /// With a ratio of 2, a frame of 0.02 s counts as 0.04 s. While a guide stops time the parts
    /// still tick, but with 0, so they stay responsive without ageing.
    /// </summary>
    public void Update(float deltaTime)
    {
        if (!_isInit || IsPause)
            return;
        var level = LvCollection!;
        var hasPlayer = Stage.Current.HasFocus;
        if (!hasPlayer)
            level.GameUICtr.TakeBreak();
        // TakeBreak may have paused the level just now, so the question is asked a second time
        // before any part ticks.
        if (IsPause)
            return;

        // Nothing burns and nobody loses patience while the player reads, or is elsewhere in a level without a break.
        var dt = !hasPlayer || Manager<GameGuideManager>.Instance.StopsTime ? 0 : GameSpeedRatio * deltaTime;
        SceneTotalElapseTime += dt;
        level.DeskCtr.Tick(dt);
        level.CustomerMgr.Tick(dt);
        level.GameUICtr.Tick();
        level.ComboMgr.Tick(dt);
        Robot.Tick(dt);
    }

    /// <summary>
    /// A second call does nothing. LvCollection keeps pointing to the level that was left.
    /// </summary>
    public void Exit()
    {
        if (!_isInit)
            return;
        // Cleared first, so that a Pause, Resume or Update arriving during the teardown finds no
        // running level.
        _isInit = false;
        Manager<ProfileExchange>.Instance.EndLevel();
        // A main level that is left before it is won counts as lost too, not just one that ended
        // badly.
        if (LvCollection is { IsMainKind: true, LevelResult.IsSuccess: false } left)
            ActivityUtils.OnLevelLost(left);
        Manager<StorageManager>.Instance.GetStorage<StorageMain>().NotFirstPlay = true;
        Stage.Current.Tweens.StopAll();
        foreach (var (key, handler) in _listeners)
            Bus.RemoveListener(key, handler);
        Manager<UIManager>.Instance.ClearAllWindows();
        LvCollection!.DeskCtr.DestroyDesk();
        Manager<GameGuideManager>.Instance.OnGuideEnded();
        Manager<GameItemPool>.Instance.ResetPrewarmAnimatorGame();
    }

    /// <summary>
    /// A flag, not a counter: one Resume undoes any number of calls. Those who must not be
    /// overruled by another's Resume use Hold.
    /// </summary>
    public void Pause()
    {
        if (!_isInit)
            return;
        _isPaused = true;
        StopParts();
    }

    /// <summary>Goes on, unless somebody still holds the level.</summary>
    public void Resume()
    {
        if (!_isInit)
            return;
        // The flag falls even while somebody holds the level; the last Release then starts the
        // parts.
        _isPaused = false;
        if (!IsPause)
            StartParts();
    }

    /// <summary>Stops the level until the holder lets go, whoever else pauses and resumes it meanwhile.</summary>
    public void Hold(object holder)
    {
        // Needs a level that has been built, since StopParts reaches the parts through
        // LvCollection.
        _holders.Add(holder);
        StopParts();
    }

    /// <summary>
    /// An unknown holder changes nothing. Letting go does not lift a pause: with _isPaused set, the
    /// parts wait for Resume.
    /// </summary>
    public void Release(object holder)
    {
        if (_holders.Remove(holder) && !IsPause)
            StartParts();
    }

    /// <summary>Ratios that are not above 0 change nothing.</summary>
    public void SetSpeedRatio(float ratio)
    {
        // The ratio lasts until the next call, a new level or a retry, which both go back to 1.
        if (ratio > 0)
            GameSpeedRatio = ratio;
    }

    public void ResetSceneTotalElapseTime() => SceneTotalElapseTime = 0;

    /// <summary>Reports the first entry into the first two cells.</summary>
    private static void SendBiEvent(int levelId)
    {
        if (GameHelper.GetLevelEnterTime(levelId) > 1)
            return;
        if (levelId == LevelIds.First)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_ENTER_LEVEL_1_1);
        else if (levelId == LevelIds.Second)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_ENTER_LEVEL_2_1);
    }

    /// <summary>
    /// The order matters: the pool reads the desk and its nodes from the level, so the desk is set
    /// up before PreloadGame. Listeners come after all parts exist, because the handlers use them
    /// without checks.
    /// </summary>
    private void Build(LevelCollection level)
    {
        LvCollection = level;
        level.SceneFsmGame = this;
        // Holders of an earlier level must not keep this one standing still.
        _holders.Clear();
        _isPaused = false;
        GameSpeedRatio = 1;
        Manager<AvatarConfig>.Instance.ResetRandomNames();

        var windows = Manager<UIManager>.Instance;
        var map = Stage.Current.Templates.Make($"UI/Cooking/Map{level.MapId}/map{level.MapId}", windows.Root.Root)
            ?? throw new InvalidOperationException($"Restaurant {level.MapId} has no map.");
        var desk = map.Add<DeskController>();
        // An activity may bring its own window; null means that it has none and the common one
        // opens.
        var hud = ActivityUtils.OpenHud(level)
            ?? windows.OpenCookingWindow<GameUIController>("Common/GameUI", UIWindowType.Fixed)
            ?? throw new InvalidOperationException("The level's window is missing.");
        desk.Init(level);
        _ = new CustomerManager(level);
        _ = new ComboManager(level);
        Manager<GameItemPool>.Instance.PreloadGame(level);
        hud.Init(level);
        _boosts = new BoostEffects(this, level);
        Robot = new RobotController(level);
        foreach (var (key, handler) in _listeners)
            Bus.AddListener(key, handler);
        Manager<GameGuideManager>.Instance.LevelCollection = level;
        Manager<GameGuideManager>.Instance.GameGuideActionType =
            level.ActivityType is EActivityType.OPS_EVENT_TYPE_NO_DIE_CHALLENGE or EActivityType.OPS_EVENT_TYPE_ENDLESS ? GameGuideActionType.Ignore : GameGuideActionType.Normal;
        // Set last, so that Update does not tick a level that is half built.
        _isInit = true;
    }

    /// <summary>The first try and every other one begin alike.</summary>
    private void Begin()
    {
        var level = LvCollection!;
        Manager<ProfileExchange>.Instance.BeginLevel();
        if (level.IsMainKind || level.ActivityType == EActivityType.OPS_EVENT_TYPE_MASTER_CUP)
            Manager<ClientMgr>.Instance.CurrentLastFightLevelId = level.LevelId;
        // A map without music of its own leaves playing whatever plays.
        if (level.WorldMapConfig.MapMusic.Length > 0)
            Manager<AudioManager>.Instance.PlayMusic(GameHelper.GetGameBgmPathByMapId(level.MapId), goesOn: true);
        SendBiEvent(level.LevelId);
        Manager<GameGuideManager>.Instance.ResetSpecialGuide();
        SceneTotalElapseTime = 0;
        level.GameUICtr.ShowTamselStory();
    }

    /// <summary>
    /// The robot and the window have no part in this: they stand still because Update returns early
    /// while IsPause holds.
    /// </summary>
    private void StopParts()
    {
        var level = LvCollection!;
        level.DeskCtr.Pause();
        level.CustomerMgr.Pause();
        level.ComboMgr.Pause();
    }

    private void StartParts()
    {
        var level = LvCollection!;
        level.DeskCtr.Resume();
        level.CustomerMgr.Resume();
        level.ComboMgr.Resume();
    }

    private static void TakeEnergy(LevelCollection level)
    {
        if (CookingDataUtils.CostsEnergy(level.LevelId))
            EnergyUtils.CostEnergy(1, level.ReasonOf(ItemChangeReason.PlayLevel));
    }

    private void OnGameEnd()
    {
        // OnGameEnd of the result decides on a win and is asked first; the kind of failure matters
        // only when it says no.
        var result = LvCollection!.LevelResult;
        if (result.OnGameEnd())
            OnGameWin();
        else if (result.TriggeredFailedType != GameFailedTypeEnum.E_None)
            ShowMistake();
        else
            OnGameFail();
    }

    /// <summary>The pan burns or the guest rises while nothing else happens any more.</summary>
    private void ShowMistake()
    {
        // Sets the flag without StopParts, unlike Pause: Update stops ticking, but desk, guests
        // and combos are not told to stop, so what they are showing can play on. OnGameFail pauses
        // them fully afterwards.
        _isPaused = true;
        var hud = LvCollection!.GameUICtr;
        var touch = Stage.Current.Pointer.Locks;
        // The window serves as the key of the lock, so the callback must release with the same
        // object, or touch stays locked.
        touch.Hold(hud);
        hud.Object.After(SecondsOfMistake, () =>
        {
            touch.Release(hud);
            OnGameFail();
        });
    }

    private void OnGameWin()
    {
        Pause();
        var level = LvCollection!;
        if (level.IsMainKind)
            ActivityUtils.OnLevelWon(level);
        // Gives back the 1 energy that TakeEnergy took, so a won main level costs nothing in the
        // end. While energy is unlimited there is nothing to give back.
        if (level.IsMainKind && !EnergyUtils.IsEnergyUnlimited && CookingDataUtils.CostsEnergy(level.LevelId))
            EnergyUtils.AddEnergy(1, level.ReasonOf(ItemChangeReason.PassLevel));
        // False means that no completion window is to open here, and the guides do not hear of the
        // success either.
        if (ActivityUtils.OnGameEnd(level))
        {
            Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(GGEventTypeEnum.LevelSuccess, level.LevelId));
            LevelCompletedUIController.Open(level);
        }
    }

    private void OnGameFail()
    {
        Pause();
        var level = LvCollection!;
        var chances = Manager<GameStaticMemberManager>.Instance;
        // A second chance comes before the activities hear of the failure, and they are told only
        // when none is offered.
        if (GameHelper.CheckIfCanUseBoostWhenFailed(level) && SecondChance.CanWin(level) && chances.SecondChanceBoostTime < GameCommonConst.C_MaxSecondChanceBoostTime)
        {
            // Counts offers, not accepted ones: declining uses up a chance as well.
            chances.SecondChanceBoostTime++;
            MoreguestController.Open(level);
        }
        else if (ActivityUtils.OnGameFail(level))
        {
            LevelFailedUIController.Open(level);
        }
    }

    /// <summary>The player tries the level again in place.</summary>
    private void OnGameReset(IReadOnlyList<BoostTypeEnum> boosts, IReadOnlyList<BoostTypeEnum> freeBoosts)
    {
        var level = LvCollection!;
        GameSpeedRatio = 1;
        // The parts are stopped while they are reset, the level's own data first. Holders are
        // kept, unlike in Build, so one who still holds keeps the level standing after Resume.
        Pause();
        Manager<AvatarConfig>.Instance.ResetRandomNames();
        ActivityUtils.OnLevelStart(level.LevelId);
        level.ResetByGame(boosts, freeBoosts);
        level.DeskCtr.ResetByGame();
        level.CustomerMgr.ResetByGame();
        level.ComboMgr.ResetByGame();
        level.GameUICtr.ResetByGame();
        TakeEnergy(level);
        Resume();
        Begin();
    }

    private void OnProvideFood(int foodId, Customer customer)
    {
        var level = LvCollection!;
        // The result counts the dish before guests, window and combo react, so they meet numbers
        // that include it.
        level.LevelResult.OnProvideFood(foodId);
        level.CustomerMgr.RenewTreats();
        level.GameUICtr.OnPrivideFood(customer);
        level.ComboMgr.AddCombo(customer);
    }

    private void OnOrderFinish(Customer customer)
    {
        LvCollection!.LevelResult.OnOrderFinish(customer);
        LvCollection.GameUICtr.OnOrderFinish(customer);
    }

    private void OnCombo(Customer customer, int comboCount)
    {
        // The result takes the length of the combo, whoever the guest is; the guest matters only
        // for what is shown.
        LvCollection!.LevelResult.OnCombo(comboCount);
        LvCollection.GameUICtr.OnCombo(customer, comboCount);
        customer.AddComboEffect(comboCount);
    }

    private void OnUseBoost(BoostTypeEnum boostType) => _boosts.Use(boostType);

    private void OnUseVideoBoost(BoostTypeEnum boostType) => _boosts.UseEarned(boostType);
}

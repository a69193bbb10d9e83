using System.Text.Json;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Downloads;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>
/// The cook's cup: levels in a fixed order, of which five make a stage with a gift. Whoever loses or leaves one plays its stage
/// again. When the last gift is opened, the cup is over for the player.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_MASTER_CUP, Turn = 130, HomeTurn = 130)]
public sealed class CookingMasterCupActivityModel : EventModel<CookingMasterCupTables, StorageCookingMasterCupActivity>, IActivityLevels, IPrizeEvent
{
    public const int LevelsOfStage = 5;

    private const string MainWindow = "CookingMasterCupLevelProperty";

    private bool _levelSuccess;
    private bool _retry;

    public CookingMasterCupActivityModel()
        : base("CookingMasterCup", OpsEventType.CookingMasterCup, CookingMasterCupJson.Default.CookingMasterCupTables) =>
        Manager<ActivityLevels>.Instance[EActivityType.OPS_EVENT_TYPE_MASTER_CUP] = this;

    /// <inheritdoc/>
    public override bool IsActivityOpened => base.IsActivityOpened && !AllReceived;

    /// <inheritdoc/>
    public override IReadOnlyDictionary<string, PopMethod> Popups => field ??= new Dictionary<string, PopMethod>
    {
        ["CheckCookingMasterCupLevelProperty"] = new EventPopup(this, CheckActivityCupLevelPropertyPop),
        ["CheckCookingMasterCupNotice"] = new EventPopup(this, CheckActivityNoticePop),
    };

    /// <inheritdoc/>
    public string Title => "&key.UI_cup_title";

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton("LobbyAtlas/disc-cup", OpenFromHome) with
    {
        IsShown = () => IsActivityOpened,
        CanTake = () => CanReceiveCurStageReward,
    };

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookingMasterCupActivity> Rounds => SavedEvents.ActivityCookingMasterCup;

    /// <inheritdoc/>
    protected override IEventRule? Rule => Table.ActivityConfig.FirstOrDefault();

    /// <inheritdoc/>
    protected override bool IsUnderWay => LevelIndex + ReceivedCnt > 0;

    public int StageCount => Table.Stage.Count;

    /// <summary>The level that comes next, counted over all stages from 0.</summary>
    public int LevelIndex => Save.LevelIndex;

    /// <summary>The level that is played, counted in the same way. Until it is won, the save stands at the start of its stage.</summary>
    public int CurLevelIndex { get; private set; }

    /// <summary>How many gifts were opened.</summary>
    public int ReceivedCnt => Save.ReceivedCnt;

    public bool AllReceived => Save.ReceivedCnt >= Table.PackReward.Count;

    /// <summary>A stage is complete, and its gift waits.</summary>
    public bool CanReceiveCurStageReward =>
        LevelIndex % LevelsOfStage == 0 && LevelIndex / LevelsOfStage == ReceivedCnt + 1 && ReceivedCnt < Table.PackReward.Count;

    /// <summary>All levels in their order.</summary>
    public IReadOnlyList<int> GetAllLevelId() => [.. Table.Stage.SelectMany(static stage => stage.Levels)];

    /// <summary>0 behind the last level.</summary>
    public int GetLevelId(int index) => GetAllLevelId().ElementAtOrDefault(index);

    public int GetCurLevelId() => GetLevelId(LevelIndex);

    /// <summary>Counted from 1.</summary>
    public int GetCurstage() => StageOf(LevelIndex);

    /// <summary>Counted from 1.</summary>
    /// <param name="index">A level, counted over all stages from 0.</param>
    public static int StageOf(int index) => (index / LevelsOfStage) + 1;

    /// <param name="stage">Counted from 1.</param>
    public CookingMasterCupConfigRewardsConfig? GetGift(int stage) => Table.PackReward.ElementAtOrDefault(stage - 1);

    /// <summary>Opens the gift of the stage that was completed last, and gives the player what is in it. Empty when none waits.</summary>
    public IReadOnlyList<(int Id, int Count)> ReceiveCurStageReward()
    {
        if (!CanReceiveCurStageReward)
            return [];
        var rewards = GetGift(++Save.ReceivedCnt)!.Rewards;
        CommonUtils.AddRewards(rewards, new ItemChangeReasonArgs(ItemChangeReason.CookingMasterCupPack, $"{ReceivedCnt}"));
        return rewards;
    }

    /// <summary>The cup may have ended while the last level of a stage was played, or with its gift still closed.</summary>
    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest() => ReceiveCurStageReward();

    /// <summary>Whether the cup's restaurant is there. When not, its download is offered, and the cup opens after it.</summary>
    public bool MapResReady()
    {
        var mapId = Table.ActivityConfig[0].MapId.FirstOrDefault(1);
        if (LevelResVisiter.IsCookingResReady(mapId))
            return true;
        QuilloRestaurantDownloadController.ShowLackRes(mapId, () => OpenMain(closed: null));
        return false;
    }

    /// <param name="closed">Runs when the player is done with the cup.</param>
    public bool OpenMain(Action? closed) => OpenWindow(MainWindow, closed);

    /// <summary>Starts the level that comes next.</summary>
    public void Play(IEnumerable<BoostTypeEnum> boosts)
    {
        var levelId = GetCurLevelId();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_LEVEL_ENTRY_PLAY, $"{levelId}");
        Manager<GameBIManager>.Instance.EnterLevel(levelId, isRetry: false);
        CookingDataUtils.SwitchToCooking(new EnterGameParm
        {
            LevelID = levelId,
            BoostIds = [.. boosts],
            ActivityType = EActivityType.OPS_EVENT_TYPE_MASTER_CUP,
            ActivityLevelId = levelId,
        });
    }

    /// <summary>The player wants to try the stage again as soon as they are home.</summary>
    public void Retry() => _retry = true;

    /// <summary>The player comes home from a level that was won, or wants another try.</summary>
    /// <param name="closed">Runs when the player is done with the cup.</param>
    public bool CheckActivityCupLevelPropertyPop(Action? closed)
    {
        if (!IsActivityOpened || !(_levelSuccess || _retry))
            return false;
        _levelSuccess = _retry = false;
        return OpenMain(closed);
    }

    /// <summary>The levels are those of the restaurant.</summary>
    public void ChangeRules(CopyConfig level, int activityLevelId)
    {
    }

    /// <summary>Only whole stages bring a gift.</summary>
    /// <inheritdoc/>
    public bool IsWorthWinning(LevelCollection level) => HasTimeFor(LevelsOfStage - (CurLevelIndex % LevelsOfStage) - 1);

    public TimelineConfig? GetTimeLineConfigByActivityLevelId(int activityLevelId) => null;

    public IReadOnlyDictionary<int, int> GetUpgradeConfigByActivityLevelId(int activityLevelId) =>
        KitchenRows.Find(Table.CookingInfo, activityLevelId, levelMember: "Id");

    public GameUIController? OpenHud() => Manager<UIManager>.Instance.OpenCookingWindow<CookingMasterCupGameUIController>("Common/GameUI", UIWindowType.Fixed);

    /// <summary>It costs no energy, but from now on the stage is at stake, also when the game ends all at once.</summary>
    public void PayEntry(LevelCollection level)
    {
        _levelSuccess = false;
        SaveLevelIndex();
    }

    public bool OnGameEnd(LevelCollection level)
    {
        RecoveryLevelIndex(win: true);
        Report(OpsEventAction.CookingMasterCupProgress, $"{GetCurstage()}", $"{GetCurLevelId()}", data3: $"{GetActivityLeftTime()}");
        Save.LevelIndex++;
        _levelSuccess = true;
        CookingMasterCupWinController.Open(level);
        return false;
    }

    public bool OnGameFail(LevelCollection level)
    {
        CookingMasterCupFailedController.Open(level, canRetry: true);
        return false;
    }

    /// <summary>A break would let the player think: here they either stay or give up.</summary>
    public bool OnClickPause(LevelCollection level)
    {
        var events = Manager<GameEventDispatcher>.Instance;
        events.Dispatch(GameEventConst.C_GamePause);
        Action stay = () => events.Dispatch(GameEventConst.C_GameResume);
        if (!OpenWarning("CookingMasterCupWarning", level, stay, () => CookingMasterCupFailedController.Open(level, canRetry: false), "stage"))
            stay();
        return false;
    }

    /// <summary>For developers: this many levels are won, and all gifts are opened but the one behind the last of them.</summary>
    public void DebugReach(int levels)
    {
        Save.LevelIndex = levels;
        Save.ReceivedCnt = Math.Max(0, levels - 1) / LevelsOfStage;
    }

    /// <summary>Puts the save back to the start of the stage while a level is played.</summary>
    internal void SaveLevelIndex()
    {
        CurLevelIndex = LevelIndex;
        Save.LevelIndex -= LevelIndex % LevelsOfStage;
    }

    /// <summary>The level has ended: only a player who has won it goes on from there.</summary>
    internal void RecoveryLevelIndex(bool win)
    {
        if (win)
            Save.LevelIndex = CurLevelIndex;
        else
            CurLevelIndex = 0;
    }

    protected override void Check(CookingMasterCupTables table)
    {
        if (table.ActivityConfig.Count == 0 || table.PackReward.Count != table.Stage.Count)
            throw new JsonException("CookingMasterCup activity config error!");
    }

    private void OpenFromHome()
    {
        if (!MapResReady())
            return;
        Report(OpsEventAction.PopMain, "lobby");
        OpenMain(closed: null);
    }
}

using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.States;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>
/// Dragon fire: who wins a level with a long enough combo gets a golden spoon. With each spoon the dragon's fire reaches
/// further, and opens one chest after the other.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_COMBO_MASTER, Turn = 110, HomeTurn = 80)]
public sealed class ComboMasterActivityModel()
    : EventModel<ComboMasterTables, StorageCookComboMasterActivity>("ComboMaster", OpsEventType.ComboMaster, ComboMasterJson.Default.ComboMasterTables)
{
    public const string Disc = "LobbyAtlas/disc-combo";

    private const string MainWindow = "ComboMasterProgressDescription";
    private const float ChestInStrip = 0.42f;

    private bool _isCurrentLevelActivityOpened;

    /// <summary>A level that has begun with the event still counts when that has ended meanwhile.</summary>
    public override bool IsActivityOpened => base.IsActivityOpened
        ? Manager<ClientMgr>.Instance.MainMaxLevel >= (Table.ActivityConfig.FirstOrDefault()?.PlayerMinLevel ?? 0)
        : _isCurrentLevelActivityOpened && Main.Game.IsInTinyGame();

    /// <summary>A chest is the player's as soon as the fire has reached it.</summary>
    public override bool IsActivityInReward => false;

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, () => OpenMain()) with
    {
        IsShown = () => IsActivityOpened && !DoesAllChestOpened,
        Made = () => Report(OpsEventAction.ShowIcon, "lobby", isAuto: true),
    };

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookComboMasterActivity> Rounds => SavedEvents.ActivityComboMaster;

    protected override bool IsUnderWay => SpoonCount > 0;

    /// <summary>How far they must have come is asked together with what has begun already.</summary>
    protected override bool IsForPlayer => true;

    public IReadOnlyList<ComboMasterActivityChestConfig> Chests => Table.ChestConfig;

    public int SpoonCount => (int)Save.SpoonCount;

    public bool DoesAllChestOpened => Save.ChestIdList.Count >= Chests.Count;

    /// <summary>What the level has brought that was won last; null when it has no part in the event.</summary>
    public ComboMasterOutcome? Outcome { get; private set; }

    protected override uint Round => (uint)Rounds.Count;

    /// <summary>The chest that the next spoon brings closer; null when there is none left.</summary>
    public ComboMasterActivityChestConfig? GetTargetChestConfig() => Chests.FirstOrDefault(chest => chest.SpoonTarget > SpoonCount);

    /// <summary>Whether a spoon can be won in a level now.</summary>
    public bool IsActivityLevel(int levelId) => FindTarget(levelId) is not null;

    /// <summary>The combo that wins a spoon in a level now; 0 when there is none to win.</summary>
    public int GetTargetComboCount(int levelId) => FindTarget(levelId) ?? 0;

    public bool DoesMeetTarget(int levelId, int comboCount) => GetTargetComboCount(levelId) is > 0 and var target && comboCount >= target;

    public bool IsChestOpened(int index) => Chests.Skip(index).Any(chest => Save.ChestIdList.Contains(chest.Id));

    /// <summary>The next level in which a spoon can be won, or else any: where the player goes on from here.</summary>
    public int GetNextLevel() => (LevelRoad.Find(IsEventCell) ?? LevelRoad.Next)?.LevelId ?? 0;

    /// <summary>Opens that level's panel.</summary>
    /// <param name="from">The window that leads there, as reports call it.</param>
    /// <param name="orAny">Any level will do.</param>
    public void Play(string from, bool orAny)
    {
        if (RestaurantUtils.FindLevelNewest(IsEventCell) < 1 && orAny)
            RestaurantUtils.FindLevelNewest();
        Report(OpsEventAction.Play, $"{SpoonCount}", from);
    }

    public UIWindow? OpenMain()
    {
        Report(OpsEventAction.PopMain, $"{SpoonCount}");
        return OpenWindow(MainWindow);
    }

    /// <summary>The player has seen what was in the chest of the last level.</summary>
    public void SetChestSeen() => Outcome = null;

    /// <summary>Counts a won level. The chest that opens with it is the player's at once.</summary>
    /// <returns>That chest, or null.</returns>
    public ComboMasterActivityChestConfig? SaveSpoonCount(int levelId, int comboCount)
    {
        if (!IsActivityOpened)
            return null;
        if (DoesMeetTarget(levelId, comboCount))
        {
            QuilloBI.SendItemChangeEvent(Item.EventComboSpoon, 1, SpoonCount, new ItemChangeReasonArgs(ItemChangeReason.PassLevel, $"{levelId}"));
            Save.SpoonCount++;
        }

        var due = Chests.FirstOrDefault(chest => chest.SpoonTarget <= SpoonCount && !Save.ChestIdList.Contains(chest.Id));
        if (due is null)
            return null;
        Save.ChestIdList.Add(due.Id);
        CommonUtils.AddRewards(due.Rewards, new ItemChangeReasonArgs(ItemChangeReason.ClaimEventReward, $"{due.Id}"));
        return due;
    }

    /// <inheritdoc/>
    public override void OnLevelStart(int levelId)
    {
        _isCurrentLevelActivityOpened = false;
        Outcome = null;
        var info = Manager<GameBIManager>.Instance.LevelInfo;
        info.ComboMaster = IsActivityOpened && IsActivityLevel(levelId);
        info.ComboMasterStage = info.ComboMaster ? GetTargetChestConfig()!.Id : 0;
    }

    /// <summary>A banner tells how long the combo must be; then a small sign keeps it in mind.</summary>
    /// <inheritdoc/>
    public override IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        _isCurrentLevelActivityOpened = IsActivityOpened && IsActivityLevel(level.LevelId);
        if (!_isCurrentLevelActivityOpened)
            yield break;
        yield return Wait.Seconds(CurtainSeconds);
        var target = GetTargetComboCount(level.LevelId);
        if (MakeWidget("ComboMasterBeforeGameDisplay", level.GameUICtr.Object) is { } banner)
        {
            ComboMasterSign.Write(banner, target);
            var animator = banner.Get<Animator>()!;
            yield return Wait.Seconds(animator.LengthOf("show"));
            banner.Destroy();
        }

        MakeWidget("ComboMasterInGameSign", counters)?.Add<ComboMasterSign>().Init(level, target);
    }

    /// <inheritdoc/>
    public override void OnLevelWon(LevelCollection level)
    {
        if (!IsActivityOpened)
            return;
        var (target, combo) = (GetTargetComboCount(level.LevelId), level.ComboMgr.MaxComboRecord);
        var (goal, spoons) = (GetTargetChestConfig(), SpoonCount);
        var isEventLevel = IsActivityLevel(level.LevelId);
        var chest = SaveSpoonCount(level.LevelId, combo);
        if (chest is not null || isEventLevel)
            Outcome = new ComboMasterOutcome(target, combo, SpoonCount > spoons, SpoonCount, chest ?? goal!, chest);
    }

    /// <inheritdoc/>
    public override UIWindow? OpenResult(LevelCollection level) => Outcome is { Target: > 0 } outcome ? ComboMasterRewardController.Open(outcome) : null;

    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level)
    {
        if (Outcome is { Chest: { } won })
            return MakeStrip(won, won.SpoonTarget - 1, won.SpoonTarget);
        return IsActivityOpened && IsActivityLevel(level.LevelId) && GetTargetChestConfig() is { } next
            ? MakeStrip(next, SpoonCount - (Outcome is { GotNewSpoon: true } ? 1 : 0), SpoonCount)
            : null;
    }

    /// <inheritdoc/>
    public override string? DescribeLoss(LevelCollection level) =>
        IsActivityOpened && DoesMeetTarget(level.LevelId, level.ComboMgr.MaxComboRecord) ? Texts.Get("&key.UI_combomaster_lost") : null;

    /// <inheritdoc/>
    public override bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) =>
        DescribeLoss(level) is not null
        && OpenWarning("ComboMasterDiscontinueWarning", level, goBack, giveUp, goBack is null ? "quit" : "fail", isAuto: true);

    /// <summary>The picture of a chest, by its place in the row.</summary>
    public string GetChestPicture(ComboMasterActivityChestConfig chest, bool isOpen) =>
        $"ComboMasterAtlas/chest-{(PlaceOf(chest) switch { 0 => "copper", 1 => "silver", _ => "gold" })}{(isOpen ? "-open" : "")}";

    protected override ComboMasterTables Read(string json) => ComboMasterTables.Read(json);

    private int PlaceOf(ComboMasterActivityChestConfig chest) => Chests.TakeWhile(other => other != chest).Count();

    private bool IsEventCell(LevelModel cell) => cell.LevelState >= LevelState.Normal && IsActivityLevel(cell.StaticData.LevelId);

    /// <summary>Null for a level that has no part in the event while the next chest is to be reached.</summary>
    private int? FindTarget(int levelId)
    {
        if (GetTargetChestConfig() is not { } next || !Table.Levels.TryGetValue(levelId, out var level))
            return null;
        var stage = PlaceOf(next);
        return stage < level.ComboCount.Count && level.ComboCount[stage] >= 0 ? level.ComboCount[stage] : null;
    }

    private LevelStrip MakeStrip(ComboMasterActivityChestConfig chest, int before, int now) =>
        new(Disc, "&key.UI_combomaster_title", GetChestPicture(chest, isOpen: false), OpenMain)
        {
            Before = before,
            Now = now,
            Goal = chest.SpoonTarget,
            PrizeScale = ChestInStrip,
        };
}

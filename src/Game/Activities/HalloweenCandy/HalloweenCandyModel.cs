using System.Text.Json;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Languages;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Guests;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>
/// In some autumn nights a pumpkin comes to eat, and pays with candies. These wake six pumpkins in the garden, whose light lets
/// a golden one grow. Candies are never used up.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_HALLOWEEN_CANDY, Turn = 140, HomeTurn = 50)]
public sealed class HalloweenCandyModel()
    : EventModel<HalloweenCandyTables, StorageCookHalloweenCandyActivity>("HalloweenCandy", OpsEventType.Other, HalloweenCandyJson.Default.HalloweenCandyTables), ICollectionActivity, IPrizeEvent
{
    public const int Pumpkins = 6;
    public const string Moonlight = "HalloweenCandyAtlas/moon";

    private const string Disc = "LobbyAtlas/disc-candy";

    /// <summary>The guest who brings candies.</summary>
    private const string AvatarName = "pumpkinman";

    /// <summary>They come along, with nothing in their pockets.</summary>
    private static readonly string[] Friends = ["ghost", "wolf"];

    private HalloweenCandyGameUIController? _counter;

    /// <summary>As long as there is something to fetch.</summary>
    public override bool IsActivityInReward => base.IsActivityInReward && Rule is not null && HasClaimingBox;

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, OpenFromHome) with
    {
        CanTake = () => HasClaimingBox,
        Waiting = () => Stages.Count(stage => GetStageBoxState(stage) == HalloweenCandyStageBoxState.FIHISH),
    };

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookHalloweenCandyActivity> Rounds => SavedEvents.ActivityHalloweenCandy;

    /// <inheritdoc/>
    public string Title => "&key.UI_candy_title";

    /// <inheritdoc/>
    public string? AvatarSkin => null;

    /// <inheritdoc/>
    public string ArrivalSound => SfxNameConst.pumpkinguy_show;

    public IReadOnlyList<HalloweenCandyStageConfig> Stages => Table.Stage;

    public int CandyCount => Save.CandyCount;

    /// <summary>The garden has been shown to the player once.</summary>
    public bool OpenedWindow
    {
        get => Save.OpenedWindow;
        set => Save.OpenedWindow = value;
    }

    /// <summary>The light that the golden pumpkin has, from those that are awake.</summary>
    public int HasWater => Stages.Where(IsClaimed).Sum(static stage => stage.Water);

    /// <summary>The light that it needs.</summary>
    public int WaterLimit => Stages.Sum(static stage => stage.Water);

    public bool IsFullWater => HasWater >= WaterLimit;

    public bool IsFinalRewardClaimed => Save.ClaimedFinalReward;

    /// <summary>A pumpkin can be woken, or the golden one can be opened.</summary>
    public bool HasClaimingBox =>
        Stages.Any(stage => GetStageBoxState(stage) == HalloweenCandyStageBoxState.FIHISH)
        || (!IsFinalRewardClaimed && Stages.All(IsClaimed));

    public IReadOnlyList<(int Id, int Count)> FinalReward => ReadRewards(Rule?.FinalReward ?? "");

    protected override bool IsUnderWay => CandyCount > 0;

    /// <summary>Guests bring candies also to players who have never heard of the garden.</summary>
    /// <inheritdoc/>
    protected override bool NeedsInvitation => !IsUnderWay || !OpenedWindow;

    protected override HalloweenCandyActivityConfig? Rule => Table.ActivityConfig.FirstOrDefault();

    /// <summary>Reads a text such as "101,10#1,2".</summary>
    public static IReadOnlyList<(int Id, int Count)> ReadRewards(string text) => CommonUtils.RewardStringToData(text);

    public HalloweenCandyStageBoxState GetStageBoxState(HalloweenCandyStageConfig stage) =>
        IsClaimed(stage) ? HalloweenCandyStageBoxState.CLAIMED
        : CandyCount >= stage.NeedCandy ? HalloweenCandyStageBoxState.FIHISH
        : HalloweenCandyStageBoxState.DOING;

    /// <summary>Wakes a pumpkin, and gives the player its reward. False when it sleeps on, or is awake already.</summary>
    public bool ClaimStageReward(HalloweenCandyStageConfig stage)
    {
        if (GetStageBoxState(stage) != HalloweenCandyStageBoxState.FIHISH)
            return false;
        Save.ClaimedStage[$"{stage.Id}"] = true;
        Pay(ReadRewards(stage.Reward));
        return true;
    }

    /// <summary>Gives the player the last prize. False when it is not ready, or taken already.</summary>
    public bool ClaimFinalReward()
    {
        if (!IsFullWater || IsFinalRewardClaimed)
            return false;
        Save.ClaimedFinalReward = true;
        Pay(FinalReward);
        return true;
    }

    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest()
    {
        var woken = Stages.Where(ClaimStageReward).SelectMany(static stage => ReadRewards(stage.Reward)).ToList();
        return ClaimFinalReward() ? [.. woken, .. FinalReward] : woken;
    }

    /// <summary>Developers begin the night anew.</summary>
    public void ResetStorageActivityData() => Rounds[StorageKey] = new StorageCookHalloweenCandyActivity();

    public void OpenHelp() => OpenWindow("HalloweenCandyHelp");

    /// <param name="closed">Runs when the player has left the garden.</param>
    public void OpenMain(Action? closed) => OpenWindow("HalloweenCandyCollectMain", closed);

    /// <inheritdoc/>
    public ActivityLevelProbabilityConfig? GetActivityLevelProbabilityConfig(int levelId) =>
        Table.LevelProbability.FirstOrDefault(row => row.Holds(levelId))?.ToRule();

    /// <inheritdoc/>
    public void AddScoreCount(int count, int levelId) => Save.CandyCount += count;

    /// <inheritdoc/>
    public void OnGathered(Customer customer, int count)
    {
        if (_counter.IsAlive())
            _counter!.Fly(customer, count);
    }

    /// <inheritdoc/>
    public override IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        _counter = IsCollectedIn(level) ? MakeWidget("HalloweenCandyGameUI", counters)?.Add<HalloweenCandyGameUIController>() : null;
        yield break;
    }

    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level)
    {
        if (!IsCollectedIn(level) || Stages.Count == 0)
            return null;
        var brought = level.LevelResult.IsSuccess ? level.GetCurrentActivityCount(ActivityType) : 0;
        var title = brought == 0 ? "&key.UI_candy_title" : Texts.Count(brought, "&key.UI_candy_brought_one", "&key.UI_candy_brought");
        return new LevelStrip(Disc, title, "HalloweenCandyAtlas/candy", () => OpenWindow("HalloweenCandyHelp"))
        {
            Before = CandyCount,
            Now = CandyCount + brought,
            Goal = (Stages.FirstOrDefault(stage => stage.NeedCandy > CandyCount) ?? Stages[^1]).NeedCandy,
            PrizeScale = 0.62f,
            OpensItself = false,
        };
    }

    /// <inheritdoc/>
    public override string? DescribeLoss(LevelCollection level) => IsActivityOpened && level.GetCurrentActivityCount(ActivityType) is > 0 and var candies
        ? Texts.Count(candies, "&key.UI_candy_lose_one", "&key.UI_candy_lose")
        : null;

    /// <inheritdoc/>
    public override bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) =>
        DescribeLoss(level) is not null
        && OpenWarning("HalloweenCandyDiscontinueWarning", level, goBack, giveUp, "lose_candy");

    protected override void Check(HalloweenCandyTables table)
    {
        if (table.Stage.Count != Pumpkins)
            throw new JsonException($"The garden has {Pumpkins} pumpkins, not {table.Stage.Count}.");
    }

    protected override void ReadConfig(string json)
    {
        base.ReadConfig(json);
        if (Manager<CollectionActivities>.Instance.Contains(this))
            return;
        Manager<CollectionActivities>.Instance.Insert(0, this);
        Manager<AvatarConfig>.Instance.InitActivity($"{EActivityType.OPS_EVENT_TYPE_HALLOWEEN_CANDY}", AvatarName, Friends);
    }

    /// <summary>When no guest brings sweets any more, what is ready is paid.</summary>
    private void OpenFromHome()
    {
        if (IsActivityOpened)
            OpenMain(closed: null);
        else
            LatePrizeController.Open(Manager<LatePrizes>.Instance.Pay(), closed: null);
    }

    private bool IsCollectedIn(LevelCollection level) => level.IsCollectionActivity.GetValueOrDefault($"{ActivityType}");

    private bool IsClaimed(HalloweenCandyStageConfig stage) => Save.ClaimedStage.GetValueOrDefault($"{stage.Id}");

    private void Pay(IReadOnlyList<(int Id, int Count)> rewards)
    {
        CommonUtils.AddRewards(rewards, new ItemChangeReasonArgs(ItemChangeReason.ClaimEventReward, ActivityId));
    }
}

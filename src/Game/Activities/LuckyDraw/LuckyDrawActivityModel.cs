using System.Text.Json;
using Quillo.Game.Activities.Prizes;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Level;
using Quillo.Game.Level.Activities;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>
/// The teacup ride: a few won levels pay for a ride, and each ride wins one of eight cups. When all are won, the event is
/// over for the player.
/// </summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_LUCKY_DRAW, Turn = 150, HomeTurn = 140, IsLastBesideLevels = true)]
public sealed class LuckyDrawActivityModel()
    : EventModel<LuckyDrawTables, StorageCookLuckyDrawActivity>("LuckyDraw", OpsEventType.LuckyDraw, LuckyDrawJson.Default.LuckyDrawTables), IPrizeEvent
{
    public const string Disc = "LobbyAtlas/disc-ride";

    private const string MainWindow = "LuckyDrawMainUI";
    private const byte AllCups = 255;

    /// <inheritdoc/>
    public override bool IsActivityOpened => base.IsActivityOpened && !AllRecived;

    /// <summary>Whoever has paid for a ride may still take it when the event has ended.</summary>
    public override bool IsActivityInReward => base.IsActivityInReward && CanRecive;

    /// <inheritdoc/>
    public override LobbyButton HomeButton => field ??= MakeHomeButton(Disc, OpenFromHome) with { CanTake = () => CanRecive };

    /// <inheritdoc/>
    public string Title => "&key.UI_ride_title";

    /// <inheritdoc/>
    public bool PaysByItself => true;

    /// <inheritdoc/>
    protected override StorageDictionary<string, StorageCookLuckyDrawActivity> Rounds => SavedEvents.ActivityLuckyDrawActivity;

    /// <inheritdoc/>
    protected override IEventRule? Rule => Table.NormalConfig.FirstOrDefault();

    /// <summary>The eight cups, in the order in which they hang on the wheel.</summary>
    public IReadOnlyList<LuckyDrawRewardsConfig> Cups => Table.RewardsConfig;

    public bool AllRecived => Save.ReceiveState == AllCups;

    /// <summary>The next ride is paid for.</summary>
    public bool CanRecive => IsRidePaid(Save);

    /// <summary>The levels to win for the next ride, and those that are won; null when there are no more rides.</summary>
    public (int Won, int Needed)? Tickets => Stage is { } stage ? (Math.Min(Save.LevelCnt, stage.PassLevelCount), stage.PassLevelCount) : null;

    /// <summary>The cup that was won last.</summary>
    public int DrawIndex => Save.DrawIndex;

    protected override bool IsUnderWay => Save.CurStage + Save.LevelCnt > 0;

    /// <summary>A ride was paid for before the last win, which has brought nothing then.</summary>
    private bool IsRideWaiting => Stage is { } stage && Save.LevelCnt > stage.PassLevelCount;

    private LuckyDrawStageConfig? Stage => FindStage(Save);

    /// <param name="closed">Runs when the player is done with the ride.</param>
    public void OpenMain(Action? closed) => OpenWindow(MainWindow, closed);

    public void OpenHelp() => OpenWindow("LuckyDrawHelp");

    /// <summary>Whether a cup was won already.</summary>
    public bool IsReceived(int cup) => (Save.ReceiveState & (1 << cup)) != 0;

    /// <summary>Draws one of the cups that are left, by their chances; the first one when nothing is left to draw.</summary>
    public int RandReceiveIndex()
    {
        var left = Enumerable.Range(0, Cups.Count).Where(cup => !IsReceived(cup)).ToList();
        var draw = Engine.Stage.Current.Random.Next(left.Sum(cup => Cups[cup].Probability)) + 1;
        foreach (var cup in left)
        {
            draw -= Cups[cup].Probability;
            if (draw <= 0)
                return cup;
        }

        return 0;
    }

    /// <summary>Pays for a ride with the won levels, and gives the player what is in the cup. False when the ride is not paid for.</summary>
    public bool Receive(int cup)
    {
        if (!CanRecive || IsReceived(cup))
            return false;
        var save = Save;
        save.LevelCnt = 0;
        save.CurStage++;
        save.DrawIndex = cup;
        save.ReceiveState |= (byte)(1 << cup);
        CommonUtils.AddRewards(Cups[cup].Rewards, new ItemChangeReasonArgs(ItemChangeReason.LuckyDrawRewards, $"{save.CurStage}"));
        Report(OpsEventAction.LuckyDrawProgress, $"{save.CurStage}");
        return true;
    }

    /// <summary>A ride that was paid for and never taken still brings its cup.</summary>
    /// <inheritdoc/>
    public IReadOnlyList<(int Id, int Count)> PayRest() => RandReceiveIndex() is var cup && Receive(cup) ? [.. Cups[cup].Rewards] : [];

    /// <summary>
    /// Tells that it has come, and reminds of a ride that waits, or that one more win would pay for when it takes several.
    /// </summary>
    /// <inheritdoc/>
    public override bool CheckActivityNoticePop(Action? closed)
    {
        if (!IsActivityOpened && !IsActivityInReward)
            return false;
        if (!IsUnderWay)
            return base.CheckActivityNoticePop(closed);
        var isNearlyPaid = Tickets is var (won, needed) && needed > 1 && needed - won == 1;
        if (!(isNearlyPaid || CanRecive) || !OpenWindow(MainWindow, closed))
            return false;
        Report(OpsEventAction.PopEventPromotion, "lobby", isAuto: true);
        return true;
    }

    /// <inheritdoc/>
    public override LevelStrip? GetLevelStrip(LevelCollection level) => IsActivityOpened && Tickets is var (won, needed)
        ? new LevelStrip(Disc, IsRideWaiting ? "&key.UI_event_take_first" : "&key.UI_ride_title", "LuckyDrawAtlas/ride-ticket", () => OpenWindow(MainWindow))
        {
            Before = level.LevelResult.IsSuccess && !IsRideWaiting ? won - 1 : won,
            Now = won,
            Goal = needed,
            PrizeScale = 0.52f,
            Tapped = ReportMain,
        }
        : null;

    /// <inheritdoc/>
    public override void OnLevelWon(LevelCollection level)
    {
        if (IsActivityOpened)
            Save.LevelCnt++;
    }

    /// <summary>
    /// Earlier versions of the game did not keep rounds that had ended. A ride that was paid for in one of those is the first
    /// of the next round.
    /// </summary>
    protected override StorageCookLuckyDrawActivity BeginRound() => new() { LevelCnt = TakeForgottenTickets() };

    protected override void Check(LuckyDrawTables table)
    {
        if (table.RewardsConfig.Count != 8)
            throw new JsonException($"The wheel has eight cups, not {table.RewardsConfig.Count}.");
    }

    private LuckyDrawStageConfig? FindStage(StorageCookLuckyDrawActivity round) => Table.StageConfig.FirstOrDefault(row => row.Id == round.CurStage + 1);

    private bool IsRidePaid(StorageCookLuckyDrawActivity round) => FindStage(round) is { } stage && round.LevelCnt >= stage.PassLevelCount;

    private void OpenFromHome()
    {
        ReportMain();
        OpenWindow(MainWindow);
    }

    private void ReportMain() => Report(OpsEventAction.PopMain, "lobby");

    private int TakeForgottenTickets()
    {
        var kept = SavedEvents.UnpaidRounds.Keys.Select(StorageKeyOf).ToHashSet();
        var forgotten = Rounds.FirstOrDefault(round => !kept.Contains(round.Key) && IsRidePaid(round.Value)).Value;
        if (forgotten is null)
            return 0;
        var tickets = forgotten.LevelCnt;
        forgotten.LevelCnt = 0;
        return tickets;
    }
}

/*
 * Lives through a year of evenings and checks that homecomings stay short while events and goods
 * can still be found. For each YearPlan, Hear feeds the server's answers to the models, ComeHome
 * runs the popup sequence and closes what opens, and CountRounds and LookFor note what was
 * announced and what could be found. One kind of player also scores in the events. The notes pile
 * up in _year, _rounds and _sold; Tell prints them, and the assertions at the end judge the whole
 * year.
 */
using Quillo.Game.Activities;
using Quillo.Game.Activities.CollectionRank;
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Activities.LevelRush;
using Quillo.Game.Activities.LuckyDraw;
using Quillo.Game.Activities.PiggyBank;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Net;
using Quillo.Game.Offers.SalePacks;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Store.Payments;
using Quillo.Game.Store.Sales;
using Quillo.Game.Store.Window;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.World;
using Quillo.Services.Store;
using Xunit.Abstractions;

namespace Quillo.Game.Tests.Popups;

/// <summary>What greets players who come home once a day for a year, by the server's own calendar.</summary>
public sealed class YearTests(ITestOutputHelper output) : HomeTest
{
    /// <summary>
    /// An evening may go beyond this only if everything that opened was earned.
    /// </summary>
    private const int MostWindows = 3;
    /// <summary>
    /// An event open in at least this many rounds must have been announced in one of them; rarer
    /// events are let off.
    /// </summary>
    private const int ManyRounds = 10;
    /// <summary>
    /// Seconds for each frame while popups run. With at most 1000 frames, a homecoming has about
    /// 100 seconds of game time to finish.
    /// </summary>
    private const float LongFrame = 0.1f;

    private readonly List<Evening> _year = [];
    /// <summary>
    /// For each event, the ids of the rounds that were open and of those that were told. Sets,
    /// because a round lasting several evenings counts once.
    /// </summary>
    private readonly SortedDictionary<string, (HashSet<string> Open, HashSet<string> Told)> _rounds = new(StringComparer.Ordinal);

    /// <summary>
    /// From the beginning of a window's name to the months in which the ware was sold, with true
    /// once it was found in that month.
    /// </summary>
    private readonly SortedDictionary<string, Dictionary<int, bool>> _sold = new(StringComparer.Ordinal);
    /// <summary>
    /// Windows opened since the latest homecoming began, including those over other windows.
    /// LookFor reads it, so it has to run before the next ComeHome clears it.
    /// </summary>
    private readonly HashSet<string> _opened = [];

    private static IReadOnlyList<ActivityEntityBaseModel> Events => Manager<ActivityList>.Instance.All;

    private static PopUIManager Popups => Manager<PopUIManager>.Instance;

    [Theory]
    [InlineData("has won 5-3", 1061, false)]
    [InlineData("has won 9-3", 1101, false)]
    [InlineData("has won 14-1", 2042, true)]
    [InlineData("has won all", 7011, true)]
    [InlineData("plays every evening", 2051, true)]
    public void A_year_of_evenings(string player, int next, bool knowsAllEvents)
    {
        Play($"reach {next}");
        // This first homecoming is not kept: whatever waits after the jump to the level would
        // distort the first evening.
        ComeHome();
        Windows.Opening += window => _opened.Add(window);
        // One entry for each kind of product in the shop's rows. Ware.Of throws for a kind it
        // doesn't know, so a new kind fails here until somebody says where it is found.
        List<Ware> wares = [.. Manager<GameConfigManager>.Instance.ShopConfigs.Select(static row => row.ProductType).Distinct().SelectMany(Ware.Of)];
        foreach (var evening in YearPlan.Evenings)
        {
            // The order matters: the models must know the evening before the player comes home,
            // and the counting reads what that homecoming told and opened. Playing comes last, so
            // its scores show only from the next evening on.
            Hear(evening);
            _year.Add(ComeHome());
            CountRounds();
            LookFor(wares);
            if (player.StartsWith("plays", StringComparison.Ordinal))
                PlayEvents();
        }

        // Printed before the assertions, so that the figures are there when one of them fails.
        Tell(player);
        Assert.All(_year, static evening => Assert.True(evening.Windows <= MostWindows || evening.Opened.All(static step => step.Kind == PopKind.Earned), $"{evening}"));
        // An offer may only be the last thing that opens, which also means at most one an evening.
        Assert.All(_year, static evening => Assert.DoesNotContain(evening.Opened.SkipLast(1), static step => step.Kind == PopKind.Offer));
        // Told holds a name together with the time since when it is new. The same news on two
        // evenings running fails, but the same step with a newer time passes.
        Assert.All(_year.Zip(_year.Skip(1)), static pair => Assert.Empty(pair.First.Told.Intersect(pair.Second.Told)));
        Assert.DoesNotContain(_rounds, static rounds => rounds.Value.Open.Count >= ManyRounds && rounds.Value.Told.Count == 0);
        Assert.All(_sold, static ware => Assert.DoesNotContain(false, ware.Value.Values));
        if (knowsAllEvents)
            Assert.All(_year, static evening => Assert.NotEqual(0, evening.Events));
    }

    /// <summary>There is a network, but nobody answers: the test itself tells what the server would.</summary>
    protected override void AddServices()
    {
        Stage.Services.Set(new ServerAccess("http://127.0.0.1:9", "secret"));
        Stage.Services.Set<IStorePlatform>(new StreetTill(DataFolder));
    }

    /// <summary>
    /// Moves the clock and the saved server time before the answers are parsed, so that they are
    /// read as of this evening.
    /// </summary>
    private void Hear(YearPlan evening)
    {
        Stage.Time.StartWallClockAt(evening.Now);
        Manager<APIManager>.Instance.SaveServerTime((ulong)evening.Now.ToUnixTimeMilliseconds());
        Manager<ActivityModel>.Instance.ParseActivityServerData(evening.Events);
        Manager<SaleModel>.Instance.ParseActivityServerData(evening.Packs);
        Manager<StoreSaleModel>.Instance.ParseActivityServerData(evening.Sales);
    }

    /// <summary>The player closes whatever opens. What opens over a window belongs to it, and so does the store into which a coupon leads.</summary>
    private Evening ComeHome()
    {
        _opened.Clear();
        var home = Manager<ClientMgr>.Instance.WorldController!;
        home.Init(home.WorldModel, new EnterWorldParm());
        home.Object.Get<Homecoming>()!.Begin(home, pointsAtCleaning: false);
        var (windows, last) = (0, default(UIWindow));
        // Goes on until the visit has no steps left and nothing is showing. The limit on frames
        // ends a sequence that hangs, and the assertion on StepsLeft then reports it.
        for (var frame = 0; frame < 1000 && (Popups.Visit is not { StepsLeft: 0 } || Popups.IsShowing); frame++)
        {
            Host.Step(LongFrame);
            if (Windows.Stack is not [var lowest, ..])
                continue;

            // The cook's words about the piggy bank lead to it, and a coupon leads into the store.
            if (lowest != last && last is not PiggyBankLeadController && lowest is not StoreUIController)
                windows++;
            last = lowest;
            // Closes from the top, one window a frame, and leaves alone a window that is already
            // on its way out.
            if (Windows.Stack[^1] is { IsLeaving: false } top)
                top.OnBack();
        }

        Assert.Equal(0, Popups.Visit!.StepsLeft);
        IReadOnlyList<PopStep> opened = [.. Popups.Visit.Answers.Where(static asked => asked.Answer.IsOpened).Select(static asked => asked.Step)];
        // Earned things are left out of Told, since they may come on evenings in a row. An event
        // with an EventOffer among its popups isn't counted in Events.
        return new Evening(
            DateOnly.FromDateTime(TimeUtils.LocalNow),
            windows,
            opened,
            [.. opened.Where(static step => step.Kind != PopKind.Earned).Select(static step => (step.Name, step.Method!.NewSince))],
            Events.Count(static one => one.IsActivityOpened && !one.Popups.Values.Any(static step => step is EventOffer)));
    }

    private void CountRounds()
    {
        foreach (var one in Events.Where(static one => one.IsActivityOpened))
        {
            // The name is the type's without "ActivityModel", so CollectionRankActivityModel is
            // listed as CollectionRank. A type without that ending keeps its full name.
            if (!_rounds.TryGetValue(one.GetType().Name.Replace("ActivityModel", "", StringComparison.Ordinal), out var rounds))
                _rounds[one.GetType().Name.Replace("ActivityModel", "", StringComparison.Ordinal)] = rounds = ([], []);
            rounds.Open.Add(one.ActivityId);
            // A round counts as told if its subject was last told today, so this has to run on the
            // evening itself.
            if (TimeUtils.DayOf(HomeNews.LastTold(one.Subject)) == TimeUtils.Today)
                rounds.Told.Add(one.ActivityId);
        }
    }

    /// <summary>Not each offer opens by itself: whoever looks around must find them, too.</summary>
    private void LookFor(IEnumerable<Ware> wares)
    {
        foreach (var ware in wares.Where(static ware => ware.IsSold()))
        {
            if (!_sold.TryGetValue(ware.Window, out var months))
                _sold[ware.Window] = months = [];
            var month = TimeUtils.LocalNow.Month;
            // Once true, a month stays true: a ware sold on thirty evenings and found on one of
            // them is fine. A month that stays false fails the test. Found means by a button at
            // home or by a window that opened by itself.
            months[month] = months.GetValueOrDefault(month) || ware.IsAtHome() || _opened.Any(window => window.StartsWith(ware.Window, StringComparison.Ordinal));
        }
    }

    /// <summary>Two levels an evening, as far as events hear of them.</summary>
    private static void PlayEvents()
    {
        // The scores go straight to the models and no level is run. Apart from this one and the
        // lucky draw, an event is asked first whether it is open or has been told.
        Manager<CollectionRankActivityModel>.Instance.AddScore(12);
        if (Manager<HalloweenCandyModel>.Instance is { IsActivityOpened: true } candies)
            candies.AddScoreCount(10, 2011);
        if (Manager<LevelRushActivityModel>.Instance is { Told: not null } rush)
        {
            rush.DebugBeginRound();
            rush.AddStars(2);
        }

        for (var level = 0; level < 2; level++)
        {
            Manager<LuckyDrawActivityModel>.Instance.OnLevelWon(null!);
            if (Manager<PiggyBankActivityModel>.Instance is { IsActivityOpened: true } piggy)
                piggy.AddRandomDiamondData(2011);
        }
    }

    private void Tell(string player)
    {
        var days = _year.GroupBy(static evening => evening.Windows).OrderBy(static days => days.Key).Select(static days => $"{days.Key} on {days.Count()}");
        // Evenings with an offer, scaled to a week: 73 of 365 would give 7 × 73 / 365 = 1.4.
        output.WriteLine($"{player}: windows {string.Join(", ", days)} days; sales {7.0 * _year.Count(static evening => evening.HasOffer) / _year.Count:0.0} a week; "
            + $"events {_year.Average(static evening => evening.Events):0.0} a day, at least {_year.Min(static evening => evening.Events)}");
        foreach (var (name, (open, told)) in _rounds)
            output.WriteLine($"  {name,-20} open {open.Count,3}, announced {told.Count,3}");
        foreach (var (name, months) in _sold)
            output.WriteLine($"  {name,-30} sold in {months.Count,2} months, found in {months.Values.Count(static isFound => isFound)}");
        foreach (var step in _year.SelectMany(static evening => evening.Opened).GroupBy(static step => step.Name))
            output.WriteLine($"  {step.Key,-30} {step.Count()}");
    }

    /// <param name="Day">Where the player lives.</param>
    /// <param name="Windows">How many opened by themselves.</param>
    /// <param name="Opened">What they were.</param>
    /// <param name="Told">What of it was news or an offer, and since when.</param>
    /// <param name="Events">How many could be played.</param>
    private sealed record Evening(DateOnly Day, int Windows, IReadOnlyList<PopStep> Opened, IReadOnlyList<(string Name, long Since)> Told, int Events)
    {
        public bool HasOffer => Opened.Any(static step => step.Kind == PopKind.Offer);

        public override string ToString() => $"{Day:yyyy-MM-dd}: {Windows} windows, {Events} events, {string.Join(' ', Opened.Select(static step => step.Name))}";
    }
}

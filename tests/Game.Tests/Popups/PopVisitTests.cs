/*
 * Checks how many popups open by themselves on one homecoming, and in which order. Several tests
 * pass names to Visit, which turns them into PopStep objects, starts them through Begin on
 * PopUIManager and returns the names that opened, so an expectation is a line of text. The nested
 * Step shows no window: it notes its name in _opened and reports itself closed at once. The nested
 * Asking runs a delegate instead, for the test that needs real windows. What one visit has told is
 * remembered by the next within a test, so the order of visits matters.
 */
using Quillo.Game.Activities;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Offers;
using Quillo.Game.Popups.Sequence;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Popups;

/// <summary>How much opens by itself when the player comes home.</summary>
public sealed class PopVisitTests : HomeTest
{
    /// <summary>
    /// Names of the steps that opened, in order. Step objects write here through their reference to
    /// the test, and Visit clears it first, so one result never holds names of the visit before.
    /// </summary>
    private readonly List<string> _opened = [];

    private static ClientMgr Player => Manager<ClientMgr>.Instance;

    /// <summary>
    /// The third value lists what is due in list order, the fourth what opens in opening order. No
    /// row opens more than three: with gift, coupon and news the visit is full, so prompt, pack and
    /// sale stay away. In "what is earned comes first", sale news gift turns into gift news sale,
    /// so the kind decides the order and not the place in the list. With three earned steps even
    /// the news is dropped. No row opens both pack and sale, and a lost level drops the prompt.
    /// </summary>
    [Theory]
    [InlineData("everything is due", true, "gift coupon news prompt pack sale", "gift coupon news")]
    [InlineData("much was earned, and nothing is new", true, "gift coupon prompt pack sale", "gift coupon pack")]
    [InlineData("one gift", true, "gift news prompt pack sale", "gift news pack")]
    [InlineData("after a won level", true, "prompt pack sale", "prompt pack")]
    [InlineData("after a lost level", false, "prompt pack sale", "pack")]
    [InlineData("what is earned comes first", true, "sale news gift", "gift news sale")]
    [InlineData("only what is earned is too much", true, "news gift coupon present", "gift coupon present")]
    public void A_visit_shows_what_is_earned_and_little_more(string situation, bool won, string due, string expected) =>
        Assert.Equal($"{situation}: {expected}", $"{situation}: {Visit(won, due)}");

    /// <summary>Players who have just lost a level are offered hardly anything, and nobody what they can't buy now.</summary>
    [Fact]
    public void All_offers_keep_to_the_same_rules() =>
        Assert.All(PopUIManager.ReadSteps().Where(static step => step is { Kind: PopKind.Offer, Method: not null }), static step => Assert.IsType<OfferPopMethod>(step.Method, exactMatch: false));

    [Fact]
    public void A_box_at_the_door_counts_as_the_offer_of_the_visit()
    {
        // The steps are started by hand because Count has to come between Begin and BindUiPop, and
        // the helper calls those two in one go. Once an offer has been counted, pack and sale are
        // both passed over and only the news is left.
        var steps = "pack news sale".Split(' ').Select(name => new PopStep(name, KindOf(name), new Step(name, this))).ToList();
        Manager<PopUIManager>.Instance.Begin(Player.WorldController!, steps).Count(PopKind.Offer);
        Host.RunUntil(static () => !Manager<PopUIManager>.Instance.IsShowing, 100);
        Manager<PopUIManager>.Instance.BindUiPop();
        Host.RunUntil(static () => !Manager<PopUIManager>.Instance.IsShowing, 100);
        Assert.Equal(["news"], _opened);
    }

    [Fact]
    public void Something_is_offered_once_a_day_and_nothing_is_told_again_on_the_next_one()
    {
        // Each number is added to the clock as the last visit left it, so the visits fall on days
        // 0, 0, 1, 2 and 4. The second visit of day 0 opens nothing. On day 1 the news was told
        // the day before and pack had its turn, which leaves sale. On day 2 news and pack may come
        // again, and on day 4 it is the turn of sale.
        List<string> opened = [];
        foreach (var daysLater in new[] { 0, 0, 1, 1, 2 })
        {
            Stage.Time.StartWallClockAt(Stage.Time.UtcNow.AddDays(daysLater));
            opened.Add(Visit(won: true, "news pack sale"));
        }

        Assert.Equal(["news pack", "", "sale", "news pack", "news sale"], opened);
    }

    [Fact]
    public void Whoever_has_looked_at_an_offer_is_offered_another_one()
    {
        // Marks the pack as seen without opening it in a visit. Although it stands first in the
        // list, the visit then takes the sale.
        HomeNews.Remember("pack");
        Assert.Equal("sale", Visit(won: true, "pack sale"));
    }

    /// <summary>In the evening of New York, the next day has begun in London already.</summary>
    [Fact]
    public void Whoever_was_asked_for_something_today_is_asked_again_on_another_day()
    {
        // The evening starts at 18:30 local time, which is 23:30 UTC. One hour later it is 19:30
        // on the same local day but 00:30 of the next day in UTC, and still no prompt may open. So
        // the day must be counted in the player's zone. A day later the prompt opens, and a
        // further visit, which leaves LastLevelSuccess untouched, opens nothing.
        Stage.Time.Zone = TimeZoneInfo.CreateCustomTimeZone("there", TimeSpan.FromHours(-5), null, null);
        Stage.Time.StartWallClockAt(new DateTimeOffset(2027, 1, 9, 18, 30, 0, Stage.Time.Zone.BaseUtcOffset));
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().RateUsData.LastPopUpTime = Clock.DeviceNow;
        Stage.Time.StartWallClockAt(Stage.Time.UtcNow.AddHours(1));
        Assert.Equal("", Visit(true, "prompt"));
        Stage.Time.StartWallClockAt(Stage.Time.UtcNow.AddDays(1));
        Assert.Equal("prompt", Visit(true, "prompt"));
        Assert.Equal("", Visit(null, "prompt"));
    }

    [Fact]
    public void Windows_open_one_after_another_whatever_becomes_of_a_step()
    {
        // Set before the steps run, because one of them throws on purpose and its message is
        // looked for in Log at the end.
        ExpectsProblems = true;
        // The first three steps fail in different ways: no method, an exception, and a window that
        // can't be opened. The fourth opens a window but never hands on onCloseOver, so the
        // sequence must notice by other means that it has closed.
        var visit = Begin(
        [
            new PopStep("unknown", PopKind.News, null),
            new PopStep("broken", PopKind.News, new Asking(static _ => throw new InvalidOperationException("broken step"))),
            new PopStep("missing", PopKind.News, new Asking(static _ => Windows.OpenCookingWindow("Common/NotThere", UIWindowType.PopupTip) is not null)),
            new PopStep("silent", PopKind.News, new Asking(static _ => Tell("one", null))),
            new PopStep("next", PopKind.Offer, new Asking(static onCloseOver => Tell("two", onCloseOver))),
        ]);
        Play("""
            until Notice/notice/Text
            wait 100
            """);
        // While the window of "silent" is open, only "next" may be left: the three failures were
        // passed over without waiting, and the next window must not open on top.
        Assert.Equal(1, visit.StepsLeft);
        Play("""
            tap Notice/notice/ButtonObject/RetryButton
            wait 100
            gone TapShield
            tap Notice/notice/ButtonObject/RetryButton
            gone Notice
            """);
        // One answer for each step in list order: failures are kept as not opened instead of being
        // left out.
        Assert.Equal([false, false, false, true, true], visit.Answers.Select(static asked => asked.Answer.IsOpened));
        Assert.Contains(Log, static entry => entry.Text.Contains("broken step", StringComparison.Ordinal));
    }

    [Fact]
    public void The_list_names_every_step_once()
    {
        // Distinct keeps the first of equal names, so the comparison fails as soon as a name
        // appears twice.
        var names = PopUIManager.ReadSteps().Select(static step => step.Name).ToList();
        Assert.Equal(names.Distinct(), names);
        Assert.All(PopUIManager.ReadSteps(), static step => Assert.NotNull(step.Method));
        Assert.Empty(Manager<ActivityList>.Instance.All.SelectMany(static activity => activity.Popups.Keys).Except(names));
        // Finds PopMethod classes that the list forgot, by comparing type names with step names.
        // Abstract classes and those without a public parameterless constructor are exempt. A new
        // method class therefore needs a step of exactly its own name.
        Assert.Empty(typeof(PopMethod).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(PopMethod)) && !type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is not null)
            .Select(static type => type.Name)
            .Except(names));
    }

    private static bool Tell(string text, Action? onCloseOver)
    {
        CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = text, OKButtonText = "OK" }, onCloseOver);
        return true;
    }

    /// <summary>
    /// Plays one homecoming and returns what opened, joined by spaces, or an empty text if nothing
    /// did. With null for won, LastLevelSuccess stays as it was.
    /// </summary>
    private string Visit(bool? won, string due)
    {
        _opened.Clear();
        if (won is { } isWon)
            Player.LastLevelSuccess = isWon;
        var visit = Begin([.. due.Split(' ').Select(name => new PopStep(name, KindOf(name), new Step(name, this)))]);
        Host.RunUntil(() => visit.StepsLeft == 0, 100);
        // One frame more, so that a step opened too late would still show up in the result.
        Host.Step();
        return string.Join(' ', _opened);
    }

    /// <summary>
    /// Unknown names become offers, and whatever begins with a small n becomes news, so a new name
    /// in a test has to be chosen with that in mind.
    /// </summary>
    private static PopKind KindOf(string name) => name switch
    {
        "gift" or "coupon" or "present" => PopKind.Earned,
        ['n', ..] => PopKind.News,
        "prompt" => PopKind.Prompt,
        _ => PopKind.Offer,
    };

    /// <summary>
    /// Waits until nothing is showing before BindUiPop lets the new visit go on. The visit is
    /// returned so that callers can watch StepsLeft and Answers.
    /// </summary>
    private PopVisit Begin(IReadOnlyList<PopStep> steps)
    {
        var popups = Manager<PopUIManager>.Instance;
        var visit = popups.Begin(Player.WorldController!, steps);
        Host.RunUntil(() => !popups.IsShowing, 100);
        popups.BindUiPop();
        return visit;
    }

    private sealed class Asking(Func<Action, bool> open) : PopMethod
    {
        public override PopAnswer TryOpen(Action onCloseOver) => open(onCloseOver);
    }

    /// <summary>
    /// Calls onCloseOver before it returns true, so the sequence hears of the closing before it
    /// knows that the step has opened.
    /// </summary>
    private sealed class Step(string name, PopVisitTests test) : PopMethod
    {
        public override PopAnswer TryOpen(Action onCloseOver)
        {
            test._opened.Add(name);
            onCloseOver();
            return true;
        }
    }
}

using Quillo.Engine.Routines;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Systems;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.Utilities;
using Quillo.Game.World;

namespace Quillo.Game.Popups.Sequence;

/// <summary>
/// What opens by itself during one visit at home, and how much of it. First comes the gift of the day, then what has ended and
/// what it has paid: nothing that the player has earned waits. Then there is one thing to hear of, one that is new or that
/// they were told longest ago; and once a day, something is offered at the end. Nothing is told on two days running unless there is
/// something new about it. Whoever has earned so much that news finds no room hears of it in place of an offer. What finds none even so
/// waits for another visit.
/// </summary>
/// <param name="steps">What may open.</param>
public sealed class PopVisit(IReadOnlyList<PopStep> steps)
{
    /// <summary>So many windows open before the player can touch the room, and one more that offers something. Only what was earned may exceed that.</summary>
    private const int MostWindows = 2;

    /// <summary>A window that never says that it is closed is waited for no longer, once the home lies free.</summary>
    private const float Patience = 1;

    /// <summary>Whatever has been offered. What the player has looked at unasked does not count.</summary>
    private const string AnyOffer = "Offer";

    private readonly List<(PopStep Step, PopAnswer Answer)> _answers = [];
    private readonly List<PopKind> _others = [];

    /// <summary>What the steps have answered so far.</summary>
    public IReadOnlyList<(PopStep Step, PopAnswer Answer)> Answers => _answers;

    public int StepsLeft => Unasked.Count();

    private IEnumerable<PopStep> Unasked => steps.Except(_answers.Select(static asked => asked.Step));

    private static ClientMgr Player => Manager<ClientMgr>.Instance;

    /// <summary>Players come home many times in one evening.</summary>
    private static bool HasOfferedToday => TimeUtils.Today == TimeUtils.DayOf(HomeNews.LastTold(AnyOffer));

    private int Windows => _others.Count + _answers.Sum(static asked => asked.Answer.Windows);

    /// <summary>The player looks at the home, and nobody tells or shows them anything.</summary>
    public static bool IsHomeFree() =>
        IHomeWindow.Opened is { IsInFront: true }
        && !GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide()
        && !GlobalSystem<StorySubSystem>.Instance.IsShowing
        && !Manager<WorldGuideManager>.Instance.IsRunning;

    /// <summary>Whether one more of a kind may open by itself in this visit, as far as their number goes.</summary>
    public bool HasRoomFor(PopKind kind)
    {
        if (kind == PopKind.Earned)
            return true;
        var most = kind == PopKind.Offer || (kind == PopKind.News && !HasOpened(PlaceOf(PopKind.Offer))) ? MostWindows + 1 : MostWindows;
        return Windows < most && !HasOpened(PlaceOf(kind));
    }

    /// <summary>The home has opened something that is no step: it counts like others.</summary>
    public void Count(PopKind kind) => _others.Add(kind);

    /// <summary>Asks for what the player has earned, before the home opens anything else.</summary>
    public IEnumerator<Wait?> ShowEarned() => Ask(Unasked.Where(static step => step.Kind == PopKind.Earned));

    /// <summary>Asks for one step before its turn.</summary>
    /// <param name="name">The step.</param>
    /// <param name="isReplacement">Another offer would open now if this one does not: it may be one that the player has just heard of.</param>
    public IEnumerator<Wait?> AskFirst(string name, bool isReplacement) => Ask(steps.Where(step => step.Name == name), isReplacement);

    /// <summary>
    /// Asks once more for something that the player has earned, also when it has shown something already. A step that has not been asked
    /// yet has its turn anyway.
    /// </summary>
    public IEnumerator<Wait?> AskAgain(string name) =>
        Ask(_answers.Where(asked => asked.Step.Name == name).Select(static asked => asked.Step).Distinct());

    /// <summary>Asks for all that was not asked for yet.</summary>
    public IEnumerator<Wait?> ShowRest()
    {
        var rest = Ask(Unasked
            .OrderBy(static step => PlaceOf(step.Kind))
            .ThenBy(static step => !step.IsNew)
            .ThenBy(static step => step.LastTold));
        while (rest.MoveNext())
            yield return rest.Current;

        // Prompts come only in the first visit after a won level.
        Player.LastLevelSuccess = false;
    }

    private IEnumerator<Wait?> Ask(IEnumerable<PopStep> these, bool isReplacement = false)
    {
        foreach (var step in these.ToList())
        {
            if (!IsPlayerReady())
                yield return Wait.Until(IsPlayerReady);
            var isOver = false;
            var answer = Ask(step, isReplacement, () => isOver = true);
            _answers.Add((step, answer));
            if (!answer.IsOpened)
                continue;
            if (step.Kind != PopKind.Earned)
                step.Remember();
            if (step.Kind == PopKind.Offer)
                HomeNews.Remember(AnyOffer);

            // Whoever was about to tap a button of the home did not mean to answer a question.
            if (step.Kind != PopKind.Earned && IHomeWindow.Opened is UIWindow home && Manager<UIManager>.Instance.FindCover(home) is { } window)
                TapShield.Raise(window);
            for (var free = 0f; !isOver && free < Patience; free = IsHomeFree() ? free + Stage.Time.Delta : 0)
                yield return Wait.Frame;
        }
    }

    /// <summary>The curtain has gone, too: nobody can tap before.</summary>
    private static bool IsPlayerReady() => IsHomeFree() && !Stage.Pointer.Locks.AreHeld;

    private static Engine.Stage Stage => Engine.Stage.Current;

    private PopAnswer Ask(PopStep step, bool isReplacement, Action onCloseOver)
    {
        if (step.Method is not { } method)
            return "is not part of this version of the game";
        if (FindObstacle(step, isReplacement) is { } obstacle)
            return obstacle;
        try
        {
            return method.TryOpen(onCloseOver);
        }
        catch (Exception failure)
        {
            Stage.Log.Error(failure, step.Name);
            return "has failed, see the log";
        }
    }

    /// <summary>What was earned comes first, then what is told, then what is offered.</summary>
    private static int PlaceOf(PopKind kind) => kind switch
    {
        PopKind.Earned => 0,
        PopKind.Offer => 2,
        _ => 1,
    };

    private bool HasOpened(int place) =>
        _others.Exists(kind => PlaceOf(kind) == place) || _answers.Exists(asked => asked.Answer.IsOpened && PlaceOf(asked.Step.Kind) == place);

    private string? FindObstacle(PopStep step, bool isReplacement)
    {
        if (step.Kind == PopKind.Earned)
            return null;
        if (!HasRoomFor(step.Kind))
            return "waits for another visit: enough has opened";
        if (!isReplacement && !step.IsNew && step.WasToldTodayOrYesterday)
            return "waits for another day: the player has just heard of it";
        return step.Kind switch
        {
            PopKind.Offer when !isReplacement && HasOfferedToday => "waits for another day: something was offered today",
            PopKind.Prompt when !Player.LastLevelSuccess => "waits for a won level",
            PopKind.Prompt when WasAskedToday() => "waits for another day: the player was asked for something today",
            _ => null,
        };
    }

    private static bool WasAskedToday()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        var last = Math.Max(save.FacebookLoginLastPopTime, Math.Max(save.LikeUsData.Dt, save.RateUsData.LastPopUpTime));
        return TimeUtils.IsTimeInThisDay(last);
    }
}

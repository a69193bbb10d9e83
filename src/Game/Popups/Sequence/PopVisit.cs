using Quillo.Engine.Routines;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Systems;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Popups.Sequence;

/// <summary>
/// What opens by itself during one visit at home. What the player has earned comes first, and always; of the rest there is
/// only as much as is pleasant, and what finds no room waits for the next visit.
/// </summary>
/// <param name="steps">What is asked, in this order.</param>
public sealed class PopVisit(IReadOnlyList<PopStep> steps)
{
    /// <summary>So many windows open before the player can touch the room. Only what was earned may exceed that.</summary>
    private const int MostWindows = 2;
    private const int MostOffers = 1;
    private const long FirstDay = 24 * 3_600_000;

    /// <summary>A window that never says that it is closed is waited for no longer, once the home lies free.</summary>
    private const float Patience = 1;

    private readonly List<(PopStep Step, PopAnswer Answer)> _answers = [];
    private readonly List<PopKind> _others = [];

    /// <summary>What the steps have answered so far.</summary>
    public IReadOnlyList<(PopStep Step, PopAnswer Answer)> Answers => _answers;

    public int StepsLeft => steps.Count - _answers.Count;

    private static ClientMgr Player => Manager<ClientMgr>.Instance;

    private int Opened => _others.Count + _answers.Count(static asked => asked.Answer.IsOpened);

    private int Offers => _others.Count(static kind => kind == PopKind.Offer)
        + _answers.Count(static asked => asked is { Answer.IsOpened: true, Step.Kind: PopKind.Offer });

    /// <summary>The player looks at the home, and nobody tells or shows them anything.</summary>
    public static bool IsHomeFree() =>
        IHomeWindow.Opened is { IsInFront: true }
        && !GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide()
        && !GlobalSystem<StorySubSystem>.Instance.IsShowing
        && !Manager<WorldGuideManager>.Instance.IsRunning;

    /// <summary>Whether one more of a kind may open by itself in this visit, as far as their number goes.</summary>
    public bool HasRoomFor(PopKind kind) =>
        kind == PopKind.Earned || (Opened < MostWindows && (kind != PopKind.Offer || Offers < MostOffers));

    /// <summary>The home has opened something that is no step: it counts like others.</summary>
    public void Count(PopKind kind) => _others.Add(kind);

    /// <summary>Asks for what the player has earned, before the home opens anything else.</summary>
    public IEnumerator<Wait?> ShowEarned() => Ask(steps.Where(static step => step.Kind == PopKind.Earned));

    /// <summary>Asks for all that was not asked for yet.</summary>
    public IEnumerator<Wait?> ShowRest()
    {
        var rest = Ask(steps.Except(_answers.Select(static asked => asked.Step)));
        while (rest.MoveNext())
            yield return rest.Current;

        // Prompts come only in the first visit after a won level.
        Player.LastLevelSuccess = false;
    }

    private IEnumerator<Wait?> Ask(IEnumerable<PopStep> these)
    {
        foreach (var step in these.ToList())
        {
            if (!IsPlayerReady())
                yield return Wait.Until(IsPlayerReady);
            var isOver = false;
            var answer = Ask(step, () => isOver = true);
            _answers.Add((step, answer));
            if (!answer.IsOpened)
                continue;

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

    private PopAnswer Ask(PopStep step, Action onCloseOver)
    {
        if (step.Method is not { } method)
            return "is not part of this version of the game";
        if (FindObstacle(step.Kind) is { } obstacle)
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

    private string? FindObstacle(PopKind kind)
    {
        if (kind == PopKind.Earned)
            return null;
        if (IsFirstDay())
            return "waits for the player's second day";
        if (!HasRoomFor(PopKind.News))
            return "waits for another visit: enough windows have opened";
        return kind switch
        {
            PopKind.Offer when !HasRoomFor(kind) => "waits for another visit: there was an offer",
            PopKind.Prompt when !Player.LastLevelSuccess => "waits for a won level",
            PopKind.Prompt when WasAskedToday() => "waits for another day: the player was asked for something today",
            _ => null,
        };
    }

    /// <summary>Also for players who have never reached the game server, which counts the days.</summary>
    private static bool IsFirstDay() =>
        Manager<StorageManager>.Instance.GetStorage<StorageCommon>().InstalledAt is var installed
        && (installed == 0 || Clock.DeviceNow - (long)installed < FirstDay);

    private static bool WasAskedToday()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        var last = Math.Max(save.FacebookLoginLastPopTime, Math.Max(save.LikeUsData.Dt, save.RateUsData.LastPopUpTime));
        return Utils.IsSameDay(last / 1000, Clock.DeviceNow / 1000);
    }
}

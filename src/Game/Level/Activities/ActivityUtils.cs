using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Hud;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Level.Activities;

/// <summary>Where events reach into a level: they send guests of their own, gather things, and show their own results.</summary>
public static class ActivityUtils
{
    private static ILevelActivities? Known => Stage.Current.Services.Find<ILevelActivities>();

    private static IReadOnlyList<LevelActivity> Events => Known?.All ?? [];

    private static CollectionActivities Collections => Manager<CollectionActivities>.Instance;

    /// <summary>The boosts that events give for free now.</summary>
    public static IEnumerable<BoostTypeEnum> GetActivedBuffs() => Events.SelectMany(static activity => activity.GetActivedBuffs());

    /// <summary>Those of one event.</summary>
    public static IReadOnlyList<BoostTypeEnum> GetActivedBuffs(EActivityType type) => Known?.Find(type)?.GetActivedBuffs() ?? [];

    public static bool IsOpen(EActivityType type) => Known?.Find(type) is { IsActivityOpened: true };

    /// <summary>The player is on the way into a level.</summary>
    public static void Join(EnterGameParm parm)
    {
        foreach (var activity in Events)
            activity.Join(parm);
    }

    /// <summary>Marks an order with what it can bring for an event.</summary>
    /// <returns>The part of the guest's patience that must be left for it; null for nothing.</returns>
    public static float? MarkOrder(LevelCollection level, SceneObject place)
    {
        foreach (var activity in Events)
        {
            if (activity.MarkOrder(level, place) is { } share)
                return share;
        }

        return null;
    }

    /// <summary>A level begins, for the first time or once more, and nothing of it is there yet.</summary>
    public static void OnLevelStart(int levelId)
    {
        foreach (var activity in Events)
            activity.OnLevelStart(levelId);
    }

    /// <summary>Lets the events show themselves in a level that is about to begin, one after the other.</summary>
    /// <param name="level">It waits meanwhile.</param>
    /// <param name="counters">Where their counters stand.</param>
    public static IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        counters.DestroyChildren();
        foreach (var activity in Events)
            yield return Wait.For(counters.Stage.Routines.Start(activity.ShowInLevel(level, counters)));
    }

    /// <summary>Puts the reminders of events on the button that starts a level.</summary>
    public static void ShowOnPlayButton(SceneObject place, int levelId)
    {
        place.DestroyChildren();
        foreach (var activity in Events)
            activity.ShowOnPlayButton(place, levelId);
    }

    /// <summary>The level is won, and the player has not seen it yet.</summary>
    public static void OnLevelWon(LevelCollection level)
    {
        foreach (var activity in Events)
            activity.OnLevelWon(level);
    }

    /// <summary>Lets the events have their say of a won level, one after the other.</summary>
    public static IEnumerator<Wait?> ShowResults(LevelCollection level)
    {
        foreach (var activity in Events)
        {
            if (activity.OpenResult(level) is not { } window)
                continue;
            TapShield.RaiseOverResult(window);
            yield return Wait.Until(() => window.IsDestroyed);
        }
    }

    /// <summary>The player leaves a level that was not won, or tries it again.</summary>
    public static void OnLevelLost(LevelCollection level)
    {
        foreach (var activity in Events)
            activity.OnLevelLost(level);
    }

    /// <summary>Lets the first event that has something to say to it warn the player. False when there is none.</summary>
    public static bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) =>
        Events.Any(activity => activity.WarnBeforeFailing(level, goBack, giveUp));

    /// <summary>What the player would lose by giving up, a sentence for each event that would take something. The one that warns comes first.</summary>
    public static IEnumerable<string> DescribeLosses(LevelCollection level) =>
        Events.Select(activity => activity.DescribeLoss(level)).OfType<string>();

    /// <summary>Chooses the guests who will come as figures of an event. Levels of other events would not keep what they bring.</summary>
    public static void PrepareActivity(LevelCollection level)
    {
        foreach (var activity in Collections)
        {
            var isGathering = activity.IsActivityOpened && level.IsMainKind;
            level.IsCollectionActivity[NameOf(activity)] = isGathering;
            level.ShapeShiftingCustomers[NameOf(activity)] = [];
            if (!isGathering)
                continue;
            if (activity.GetActivityLevelProbabilityConfig(level.LevelId) is { } chances)
                ChooseCustomers(level, chances, level.ShapeShiftingCustomers[NameOf(activity)]);
            return;
        }
    }

    /// <summary>A guest pays. One of an event gives something for a complete order.</summary>
    public static void OnOrderFinished(LevelResult result, Customer customer)
    {
        foreach (var activity in Events)
            activity.OnOrderFinished(result, customer);
        foreach (var activity in Collections)
        {
            if (!Manager<AvatarConfig>.Instance.IsCollectionAvatarName(NameOf(activity), customer.Avatar!.AvatarName)
                || !customer.OrderController.IsProvideAll(relateUI: false)
                || activity.GetActivityLevelProbabilityConfig(result.LevelId)?.Expectation is not [var least, var most, ..])
                continue;
            var gathered = result.CurrentActivityCount;
            var count = gathered.GetValueOrDefault(NameOf(activity)) + Stage.Current.Random.Next(least, Math.Max(least, most) + 1);
            gathered[NameOf(activity)] = count;
            activity.OnGathered(customer, count);
        }
    }

    /// <summary>The player keeps what was gathered in a level that is won.</summary>
    public static void SaveResult(LevelCollection level)
    {
        foreach (var activity in Events)
            activity.OnResultSaved(level);
        foreach (var activity in Collections)
        {
            if (level.IsCollectionActivity.GetValueOrDefault(NameOf(activity)))
                activity.AddScoreCount(level.GetCurrentActivityCount(activity.ActivityType), level.LevelId);
        }
    }

    /// <summary>Shows what events have won with the level, one after the other. False when there is nothing: then the caller goes on.</summary>
    /// <param name="closed">Runs when the player has seen all.</param>
    public static bool CheckClaimReward(Action closed) => CheckClaimReward(new Queue<LevelActivity>(Events), closed);

    private static bool CheckClaimReward(Queue<LevelActivity> events, Action closed)
    {
        while (events.TryDequeue(out var activity))
        {
            if (activity.CheckClaimReward(ShowNext))
                return true;
        }

        return false;

        void ShowNext()
        {
            if (!CheckClaimReward(events, closed))
                closed();
        }
    }

    /// <summary>A guest comes in.</summary>
    public static void OnInitAvatarAndOrder(string avatarName)
    {
        if (FindByFigure(avatarName)?.ArrivalSound is { } sound)
            Manager<AudioManager>.Instance.PlaySound(sound);
    }

    /// <summary>The event whose figures come now, by the name of its kind; empty for none.</summary>
    public static string GetAvailableActivityType()
    {
        foreach (var activity in Collections)
        {
            if (activity.IsActivityOpened)
                return NameOf(activity);
        }

        return "";
    }

    /// <summary>What a figure wears for its event; null for its usual looks.</summary>
    public static string? GetAvatarSkin(string avatarName) => FindByFigure(avatarName)?.AvatarSkin;

    /// <summary>Opens the window that an event puts around the kitchen; null for the usual one.</summary>
    public static GameUIController? OpenHud(LevelCollection level) => Find(level)?.OpenHud();

    /// <summary>Whether winning the running level still brings something. Nobody is to pay for it otherwise.</summary>
    public static bool IsWorthWinning(LevelCollection level) => Find(level)?.IsWorthWinning(level) ?? true;

    /// <summary>Takes what an event's level costs.</summary>
    public static void PayEntry(LevelCollection level) => Find(level)?.PayEntry(level);

    /// <summary>The player leaves from the pause. False when an event shows what would be lost.</summary>
    public static bool OnClickExit(LevelCollection level) => Find(level)?.OnClickExit(level) ?? true;

    /// <summary>The pause button was tapped. False when an event asks in its own way.</summary>
    public static bool OnClickPause(LevelCollection level) => Find(level)?.OnClickPause(level) ?? true;

    /// <summary>The player does not want a second chance. False when an event shows what would be lost.</summary>
    public static bool OnClickCloseInMoreguest(LevelCollection level) => Find(level)?.OnClickCloseInMoreguest(level) ?? true;

    /// <summary>The level is won. False when an event shows its own result.</summary>
    public static bool OnGameEnd(LevelCollection level) => Find(level)?.OnGameEnd(level) ?? true;

    /// <summary>The level is lost. False when an event shows its own result.</summary>
    public static bool OnGameFail(LevelCollection level) => Find(level)?.OnGameFail(level) ?? true;

    private static IActivityLevels? Find(LevelCollection level) =>
        Manager<ActivityLevels>.Instance.GetValueOrDefault(level.ActivityType);

    private static string NameOf(ICollectionActivity activity) => activity.ActivityType.ToString();

    private static ICollectionActivity? FindByFigure(string avatarName) =>
        Collections.Find(activity => Manager<AvatarConfig>.Instance.IsCollectionAvatarName(NameOf(activity), avatarName));

    private static void ChooseCustomers(LevelCollection level, ActivityLevelProbabilityConfig chances, Dictionary<int, int> places)
    {
        var size = level.CopyConfig.TimeOut < 1 || chances.TimeCoefficient <= 0
            ? level.TimelineConfig.Infos.Count
            : (int)(level.CopyConfig.TimeOut / chances.TimeCoefficient);
        var most = (int)(Math.Clamp(chances.Probability, 0, 1) * size * 2);
        var count = Math.Min(Stage.Current.Random.Next(most + 1) + 1, size);
        foreach (var place in size > 0 ? CommonUtils.GenerateRandom(count, 0, size) : [])
            places[place] = 0;
    }
}

/*
 * Registers script commands that change the player's progress in events, each by calling the model
 * of its event. AddTo ties the names to the methods, which read their arguments by position
 * through DriveContext. They are routines only because the script expects that form: none of them
 * waits, so each does its work in the first step and ends.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.CollectionRank;
using Quillo.Game.Activities.CookingMasterCup;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Activities.LevelRush;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Activities.ThanksGiving;

namespace Quillo.Game.DevTools;

/// <summary>Moves what the player has reached in events.</summary>
internal static class ActivityCommands
{
    /// <summary>
    /// Looked up at each use, so nothing is fetched before a command runs.
    /// </summary>
    private static LevelRushActivityModel Rush => Manager<LevelRushActivityModel>.Instance;

    private static HalloweenCandyModel Candy => Manager<HalloweenCandyModel>.Instance;

    public static void AddTo(DriveScript script)
    {
        script.Add("trail", TrailBy, "12", "wins the egg trail up to a level; 0 begins it anew");
        script.Add("candies", Candies, "60", "gives that many candies for the candy night; \"none\" begins it anew");
        script.Add("forget-evening", ForgetEvening, "", "begins the endless evening anew");
        script.Add("smiles", Smiles, "60", "gives that many smiles for the collectors' race");
        script.Add("leaves", Leaves, "60", "gives that many leaves for the harvest festival");
        script.Add("cup", ReachInCup, "15", "wins that many levels of the cook's cup; the gift behind the last one waits");
        script.Add("rush", RushBy, "3", "wins that many levels of a hot delivery; \"ending\" leaves it half a minute, \"none\" ends it");
    }

    /// <summary>
    /// The word must be tested before the argument is read as a number, since "none" is not one.
    /// </summary>
    private static IEnumerator<Wait?> Candies(DriveContext context, IReadOnlyList<string> arguments)
    {
        if (DriveContext.Text(arguments, 0) == "none")
            Candy.ResetStorageActivityData();
        else
            Candy.AddScoreCount(DriveContext.Int(arguments, 0), levelId: 0);
        // Makes the method an iterator although it never waits; the lines above run when the
        // routine is first advanced, not when the method is called.
        yield break;
    }

    /// <summary>
    /// Takes no notice of its arguments.
    /// </summary>
    private static IEnumerator<Wait?> ForgetEvening(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<EndlessActivityModel>.Instance.DEBUG_ClearStorageActivityData();
        yield break;
    }

    private static IEnumerator<Wait?> Smiles(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<CollectionRankActivityModel>.Instance.AddScore(DriveContext.Int(arguments, 0));
        yield break;
    }

    /// <summary>
    /// The leaves are credited to level 0, as the candies are, because no level was played for
    /// them.
    /// </summary>
    private static IEnumerator<Wait?> Leaves(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<ThanksGivingActivityModel>.Instance.AddScoreCount(DriveContext.Int(arguments, 0), levelId: 0);
        yield break;
    }

    private static IEnumerator<Wait?> ReachInCup(DriveContext context, IReadOnlyList<string> arguments)
    {
        Manager<CookingMasterCupActivityModel>.Instance.DebugReach(DriveContext.Int(arguments, 0));
        yield break;
    }

    /// <summary>
    /// Two words have a meaning of their own; anything else is read as a number, so "3" adds 3
    /// stars.
    /// </summary>
    private static IEnumerator<Wait?> RushBy(DriveContext context, IReadOnlyList<string> arguments)
    {
        switch (DriveContext.Text(arguments, 0))
        {
            case "ending":
                Rush.DebugSetLevelRushEndTime();
                break;
            case "none":
                Rush.ResetActivityProgress();
                break;
            default:
                Rush.AddStars(DriveContext.Int(arguments, 0));
                break;
        }

        yield break;
    }

    private static IEnumerator<Wait?> TrailBy(DriveContext context, IReadOnlyList<string> arguments)
    {
        var trail = Manager<NoDieChallengeActivityModel>.Instance;
        var level = DriveContext.Int(arguments, 0);
        // Only 0 clears the stored data, but the two calls below run for 0 as well.
        if (level == 0)
            trail.DEBUG_ClearStorageActivityData();
        // Goes back to checkpoint 1 before finishing the level, so the command starts from the
        // same point however far the player was: "12" after "20" does not build on the 20.
        trail.ForceBackToCheckPoint(1);
        trail.FinishLevel(level);
        yield break;
    }
}

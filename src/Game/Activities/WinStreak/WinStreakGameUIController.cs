/*
 * Throws one disc for each boost from the widget to its place in the level's display, then removes
 * the widget. Throw is a routine: it waits for the jump, starts the flights one after another, and
 * waits for the last to land.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Hud;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>Before the guests come, the penguin throws his boosts to where the boosts of the level stand.</summary>
public sealed class WinStreakGameUIController : Behaviour
{
    private const float FlightSeconds = 0.4f;
    private const float SecondsBetween = 0.12f;

    /// <param name="boosts">What he throws.</param>
    /// <param name="hud">Where they land.</param>
    public IEnumerator<Wait?> Throw(IReadOnlyList<BoostTypeEnum> boosts, GameUIController hud)
    {
        var discs = Object.Find("Boosts")!;
        WinStreakActivityModel.ShowBoosts(discs, boosts);
        yield return Wait.Seconds(Object.Get<Animator>()!.LengthOf("jump"));
        for (var i = 0; i < Math.Min(boosts.Count, discs.Children.Count); i++)
        {
            // A boost without a place is skipped with no pause, and its disc stays until the
            // widget goes.
            if (hud.FindStartBoost(boosts[i]) is not { } place)
                continue;
            var disc = discs.Children[i];
            disc.Transform.ScaleTo(0.5f, FlightSeconds);
            disc.Transform.MoveInArcTo(place.Transform.Position, 1.2f, FlightSeconds).Then(() =>
            {
                disc.SetActive(false);
                place.FindDeep("UnlimitedState")?.SetActive(true);
            });
            yield return Wait.Seconds(SecondsBetween);
        }

        // The last disc left 0.12 seconds ago and flies for 0.4, so it lands before the widget is
        // destroyed.
        yield return Wait.Seconds(FlightSeconds);
        Object.Destroy();
    }
}

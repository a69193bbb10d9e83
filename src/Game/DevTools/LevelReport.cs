/*
 * Plays each chosen level several times per hand and once without a tap, then writes a table with
 * one row per level. Write lets all games finish first, levels in parallel on one shared
 * LevelTrial, and prints only from the collected results. Its local functions play the tries of
 * one hand and turn them into columns. A last line sets the time that passed inside the levels
 * against the time the run took.
 */
using System.Diagnostics;
using System.Globalization;
using Quillo.Engine.Content;
using Quillo.Game.Level.Robot;

namespace Quillo.Game.DevTools;

/// <summary>Shows whether levels are fair: the automatic player tries each several times, and once nobody plays.</summary>
public static class LevelReport
{
    private static readonly (string Name, PlayerHand Hand)[] UsualHands =
        [("quick", LevelTrial.QuickHand), ("calm", LevelTrial.CalmHand), ("slow", LevelTrial.SlowHand)];

    /// <param name="assets">The built content.</param>
    /// <param name="tries">How often each is played.</param>
    /// <param name="restaurant">The restaurant; 0 for all.</param>
    /// <param name="hand">Who plays; null for a quick, a calm and a slow hand.</param>
    /// <param name="output">Gets a line for each level.</param>
    public static void Write(IAssetSource assets, int tries, int restaurant, PlayerHand? hand, TextWriter output)
    {
        var trial = new LevelTrial(assets);
        var watch = Stopwatch.StartNew();
        var hands = hand is null ? UsualHands : [("hand", hand)];
        // Integer division finds the restaurant: level 3012 belongs to 3. AsOrdered keeps the rows
        // in the order of FindLevels although games end in any order.
        var played = trial.FindLevels().Where(level => restaurant == 0 || restaurant == level / 1000).AsParallel().AsOrdered().Select(level => (
            ByHand: hands.Select(one => Try(level, one.Hand)).ToArray(),
            Idle: trial.Play(level, seed: 1, LevelTrial.NoHand))).ToArray();
        // These widths repeat those of the row below, Show and ShowPace, so they must change
        // together.
        output.WriteLine($"level  goal  {string.Concat(hands.Select(static one => $"{one.Name,6}  worst  {"won",5}"))}  idle  time  none  one  more  rest  mistakes");
        foreach (var (byHand, idle) in played)
        {
            // Time and pace come from the first hand alone, but mistakes from all hands, without
            // the zeros.
            output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{idle.LevelId,-6} {idle.Goal,4}  {string.Concat(byHand.Select(Show))}  {(idle.IsWon ? "WON " : "lost")}  {byHand[0].Average(static result => result.Seconds),4:0}  {ShowPace(byHand[0])}  {string.Join(' ', byHand.SelectMany(static results => results).Where(static result => result.Mistake != 0).Select(static result => result.Mistake))}"));
        }

        output.WriteLine("none, one, more: how long that many guests are at the counter, and rest: the longest time without a useful tap, both with the first hand");

        // Each hand meets the same seeds, 1 to tries. At least one try is needed, since Average,
        // Min and Max throw on an empty array.
        TrialResult[] Try(int level, PlayerHand by) => [.. Enumerable.Range(1, tries).Select(seed => trial.Play(level, seed, by))];
        string ShowPace(TrialResult[] results) => string.Create(CultureInfo.InvariantCulture, $"{Guests(results, 0),4:0%}  {Guests(results, 1),3:0%}  {Guests(results, 2),4:0%}  {results.Max(result => result.Pace.LongestRest),4:0.0}");
        float Guests(TrialResult[] results, int count) => results.Average(result => result.Pace.ShareWith(count));
        string Show(TrialResult[] results) => string.Create(CultureInfo.InvariantCulture, $"{results.Average(result => result.Share),6:0.00}  {results.Min(result => result.Share),5:0.00}  {$"{results.Count(result => result.IsWon)}/{tries}",5}");

        // Games overlap, so 600 level seconds may take only 20 s.
        var seconds = played.Sum(static level => level.ByHand.Sum(static results => results.Sum(static result => result.Seconds)) + level.Idle.Seconds);
        output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{seconds:0} level seconds in {watch.Elapsed.TotalSeconds:0.0} s"));
    }
}

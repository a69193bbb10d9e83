using System.Diagnostics;
using System.Globalization;
using Quillo.Engine.Content;
using Quillo.Game.Level.Robot;

namespace Quillo.Game.DevTools;

/// <summary>Shows whether levels are fair: the automatic player tries each several times, and once nobody plays.</summary>
public static class LevelReport
{
    /// <param name="assets">The built content.</param>
    /// <param name="tries">How often each is played.</param>
    /// <param name="restaurant">The restaurant; 0 for all.</param>
    /// <param name="output">Gets a line for each level.</param>
    public static void Write(IAssetSource assets, int tries, int restaurant, TextWriter output)
    {
        var trial = new LevelTrial(assets);
        var watch = Stopwatch.StartNew();
        var played = trial.FindLevels().Where(level => restaurant == 0 || restaurant == level / 1000).AsParallel().AsOrdered().Select(level => (
            Quick: Try(level, LevelTrial.QuickHand),
            Calm: Try(level, LevelTrial.CalmHand),
            Slow: Try(level, LevelTrial.SlowHand),
            Idle: trial.Play(level, seed: 1, secondsPerTap: 0))).ToArray();
        output.WriteLine("level  goal   quick  worst  won   calm  worst  won   slow  worst  won  idle  time  none  one  more  rest  mistakes");
        foreach (var (quick, calm, slow, idle) in played)
        {
            output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{idle.LevelId}  {idle.Goal,5}  {Show(quick)}  {Show(calm)}  {Show(slow)}  {(idle.IsWon ? "WON " : "lost")}  {quick.Average(result => result.Seconds),4:0}  {ShowPace(quick)}  {string.Join(' ', quick.Concat(calm).Where(result => result.Mistake != 0).Select(result => result.Mistake))}"));
        }

        output.WriteLine("none, one, more: how long that many guests are at the counter, and rest: the longest time without a useful tap, both with the quick hand");

        TrialResult[] Try(int level, float secondsPerTap) => [.. Enumerable.Range(1, tries).Select(seed => trial.Play(level, seed, secondsPerTap))];
        string ShowPace(TrialResult[] results) => string.Create(CultureInfo.InvariantCulture, $"{Guests(results, 0),4:0%}  {Guests(results, 1),3:0%}  {Guests(results, 2),4:0%}  {results.Max(result => result.Pace.LongestRest),4:0.0}");
        float Guests(TrialResult[] results, int count) => results.Average(result => result.Pace.ShareWith(count));
        string Show(TrialResult[] results) => string.Create(CultureInfo.InvariantCulture, $"{results.Average(result => result.Share),5:0.00}  {results.Min(result => result.Share),5:0.00}  {results.Count(result => result.IsWon)}/{tries}");

        var seconds = played.Sum(level => level.Quick.Concat(level.Calm).Concat(level.Slow).Sum(result => result.Seconds) + level.Idle.Seconds);
        output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{seconds:0} level seconds in {watch.Elapsed.TotalSeconds:0.0} s"));
    }
}

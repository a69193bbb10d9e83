using System.Diagnostics;
using System.Globalization;
using Quillo.Engine.Content;

namespace Quillo.Game.Level.Robot;

/// <summary>Shows whether levels are fair: the automatic player tries each several times, and once nobody plays.</summary>
public static class LevelReport
{
    /// <param name="assets">The built content.</param>
    /// <param name="tries">How often each is played.</param>
    /// <param name="output">Gets a line for each level.</param>
    public static void Write(IAssetSource assets, int tries, TextWriter output)
    {
        var trial = new LevelTrial(assets);
        var watch = Stopwatch.StartNew();
        var played = trial.FindLevels().AsParallel().AsOrdered().Select(level => (
            Tries: Enumerable.Range(1, tries).Select(seed => trial.Play(level, seed)).ToArray(),
            Idle: trial.Play(level, seed: 1, isIdle: true))).ToArray();
        output.WriteLine("level  won  idle   goal  share  worst  time  mistakes");
        foreach (var (results, idle) in played)
        {
            output.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"{results[0].LevelId}  {results.Count(result => result.IsWon)}/{tries}  {(idle.IsWon ? "WON" : "lost")}  {results[0].Goal,5}  {results.Average(result => result.Share),5:0.00}  {results.Min(result => result.Share),5:0.00}  {results.Average(result => result.Seconds),4:0}  {string.Join(' ', results.Where(result => result.Mistake != 0).Select(result => result.Mistake))}"));
        }

        var seconds = played.Sum(level => level.Tries.Sum(result => result.Seconds) + level.Idle.Seconds);
        output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{seconds:0} level seconds in {watch.Elapsed.TotalSeconds:0.0} s"));
    }
}

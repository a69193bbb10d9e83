/*
 * Keeps one start time per key: Start overwrites it, and End reads the elapsed time and then
 * forgets the key, so a second End gives 0.
 */
using Quillo.Engine;
using Quillo.Game.Systems;

namespace Quillo.Game.Home.Downloads;

/// <summary>Measures in whole seconds how long downloads take.</summary>
public sealed class DownloadRecorder : GlobalSystem<DownloadRecorder>
{
    private readonly Dictionary<string, int> _starts = [];

    /// <summary>
    /// Cut to whole seconds before subtracting, so 10.9 to 11.1 counts as 1.
    /// </summary>
    private static int SecondsSinceStart => (int)Stage.Current.Time.Now;

    public void Start(string key) => _starts[key] = SecondsSinceStart;

    public int End(string key)
    {
        var seconds = GetDownloadTime(key);
        _starts.Remove(key);
        return seconds;
    }

    public int GetDownloadTime(string key) => _starts.TryGetValue(key, out var start) ? SecondsSinceStart - start : 0;
}

using System.Collections.Concurrent;
using Quillo.Engine.Templates;

namespace Quillo.Engine.Diagnostics;

/// <summary>
/// The engine's own log: errors that ended a call, and content that is missing or broken. It goes to whoever listens,
/// which is a file in the program and a list in tests.
/// </summary>
public sealed class EngineLog
{
    /// <summary>An error in every frame would fill the disk: it is written this many times, then only now and then.</summary>
    private const int Patience = 10;
    private const int NowAndThen = 1000;

    private readonly ConcurrentDictionary<string, int> _times = new(StringComparer.Ordinal);
    private int _problems;

    public event Action<LogEntry>? Written;

    /// <summary>
    /// A file that came with the game can't be read, which the player will see. It may come from any thread, with the file's
    /// path in the content if that is known.
    /// </summary>
    public event Action<string?>? Damaged;

    /// <summary>How often something went wrong or was missing, whether it was written again or not.</summary>
    public int Problems => _problems;

    public void Info(string text) => Write(LogLevel.Info, text);

    public void Warn(string text) => Write(LogLevel.Warning, text);

    public void Error(string text)
    {
        var times = Count(text);
        if (times <= Patience)
            Write(LogLevel.Error, text);
        else if (times % NowAndThen == 0)
            Write(LogLevel.Error, $"{times} times: {text}");
    }

    public void Error(Exception error, string? where = null) =>
        Error(where is null ? error.ToString() : $"{where}: {error}");

    /// <summary>Says once that something was asked for and is not there.</summary>
    /// <param name="kind">What it is.</param>
    /// <param name="name">By what name it was asked for.</param>
    /// <param name="asker">Who asked.</param>
    /// <param name="known">The names among which it was looked for.</param>
    public void Missing(string kind, string name, string? asker = null, IEnumerable<string>? known = null)
    {
        if (Count($"{kind}:{name}") != 1)
            return;
        var asked = asker is null ? "" : $", asked for by {asker}";
        var meant = Spelling.FindNearest(name, known ?? []) is { } nearest ? $": the nearest is '{nearest}'" : "";
        Write(LogLevel.Missing, $"Missing {kind} '{name}'{asked}{meant}.");
    }

    /// <summary>Says once what is wrong with content.</summary>
    public void Broken(string text)
    {
        if (Count(text) == 1)
            Write(LogLevel.Error, text);
    }

    /// <summary>Says once that a file that came with the game can't be read.</summary>
    public void Damage(string text, string? path = null)
    {
        Broken(text);
        Damaged?.Invoke(path);
    }

    private int Count(string text)
    {
        Interlocked.Increment(ref _problems);
        return _times.AddOrUpdate(text, 1, static (_, times) => times + 1);
    }

    private void Write(LogLevel level, string text) => Written?.Invoke(new LogEntry(level, text));
}

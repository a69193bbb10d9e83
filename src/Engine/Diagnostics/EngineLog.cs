using System.Collections.Concurrent;

namespace Quillo.Engine.Diagnostics;

/// <summary>
/// The engine's own log: errors that ended a call, and content that is missing. It goes to whoever listens,
/// which is a file in the program and a list in tests.
/// </summary>
public sealed class EngineLog
{
    private readonly ConcurrentDictionary<string, bool> _said = new(StringComparer.Ordinal);

    public event Action<LogEntry>? Written;

    /// <summary>How many errors and missing things there were; a content check wants none.</summary>
    public int Problems { get; private set; }

    public void Info(string text) => Write(LogLevel.Info, text);

    public void Warn(string text) => Write(LogLevel.Warning, text);

    public void Error(string text) => Write(LogLevel.Error, text);

    public void Error(Exception error, string? where = null) =>
        Write(LogLevel.Error, where is null ? error.ToString() : $"{where}: {error}");

    /// <summary>Says once that something was asked for and is not there.</summary>
    public void Missing(string kind, string name, string? asker = null)
    {
        var text = asker is null ? $"Missing {kind} '{name}'." : $"Missing {kind} '{name}', asked for by {asker}.";
        if (_said.TryAdd($"{kind}:{name}", true))
            Write(LogLevel.Missing, text);
    }

    private void Write(LogLevel level, string text)
    {
        if (level >= LogLevel.Missing)
            Problems++;
        Written?.Invoke(new LogEntry(level, text));
    }
}

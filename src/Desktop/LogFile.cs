using Quillo.Engine.Diagnostics;

namespace Quillo.Desktop;

/// <summary>The engine's log on disk, anew for each run. Problems also go to the console.</summary>
internal sealed class LogFile : IDisposable
{
    private readonly Lock _lock = new();
    private readonly StreamWriter? _file;

    public LogFile(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            _file = new StreamWriter(Path.Combine(folder, "engine.log")) { AutoFlush = true };
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log is kept: {error.Message}");
        }
    }

    public void Write(LogEntry entry)
    {
        Write($"{entry.Level}: {entry.Text}");
        if (entry.Level >= LogLevel.Missing)
            Console.Error.WriteLine(entry.Text);
    }

    public void Write(string line)
    {
        lock (_lock)
            _file?.WriteLine($"{DateTime.Now:HH:mm:ss.fff} {line}");
    }

    public void Dispose() => _file?.Dispose();
}

using Quillo.Engine.Diagnostics;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Desktop;

/// <summary>The engine's log on disk, anew for each run. Problems also go to the console.</summary>
/// <remarks>A line that finds no room is lost: the game is worth more than its log.</remarks>
internal sealed class LogFile : IDisposable
{
    private readonly Lock _lock = new();
    private readonly StreamWriter? _file;

    public LogFile(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);

            // Bytes that the disk refuses must not stay in a buffer, which would fail again at the end.
            var file = new FileStream(Path.Combine(folder, "engine.log"), FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
            _file = new StreamWriter(file) { AutoFlush = true };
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
        {
            try
            {
                _file?.WriteLine(DebugUtil.GetLogString(line));
            }
            catch (IOException)
            {
            }
        }
    }

    public void Dispose() => _file?.Dispose();
}

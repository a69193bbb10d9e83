/*
 * Turns each reported event into one line of JSON and appends it to a file that is opened at the
 * first write and rolled over before it would pass its limit. Write builds the line outside the
 * lock; appending, flushing and disposing share the file under it. All three go through Try, so
 * the first I/O failure ends them for as long as the object lives. The unsent reports are a
 * separate binary file, which uses neither the lock nor that switch.
 */
using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Analytics;

namespace Quillo.Services.Records;

/// <summary>
/// Everything that the game, its ads and its outside services report, a line of JSON each, in a file beside the save. A
/// file that has grown large becomes the old one, in place of the one before.
/// </summary>
public sealed class EventRecord(string folder) : IEventRecord, IDisposable
{
    public const string FileName = "events.jsonl";

    private const string OldFileName = "events-old.jsonl";
    private const string UnsentFileName = "events-unsent.bin";
    private const long LargestFile = 512 * 1024;

    private readonly Stage _stage = Stage.Current;
    private readonly Lock _lock = new();
    private FileStream? _file;
    /// <summary>
    /// Guarded by _lock like the file itself, and not set back once it is true.
    /// </summary>
    private bool _isBroken;

    public string Group { get; set; } = "";

    public void Write(string service, string name, params ReadOnlySpan<(string Name, object? Value)> details)
    {
        using var line = new MemoryStream();
        // The writer has to be disposed before the line break is added, since its buffered JSON
        // reaches the stream only then.
        using (var json = new Utf8JsonWriter(line))
        {
            json.WriteStartObject();
            json.WriteString("time", _stage.Time.UtcNow.UtcDateTime);
            json.WriteString("service", service);
            json.WriteString("event", name);
            Write(json, "group", Group);
            foreach (var (detail, value) in details)
                Write(json, detail, value);
            json.WriteEndObject();
        }

        line.WriteByte((byte)'\n');
        lock (_lock)
            Append(line.ToArray());
    }

    public void Flush()
    {
        lock (_lock)
            Try(() => _file?.Flush());
    }

    public void WriteUnsent(ReadOnlySpan<byte> reports)
    {
        var file = Path.Combine(folder, UnsentFileName);
        try
        {
            Directory.CreateDirectory(folder);
            // Written beside the target and then moved over it, so a write that breaks off leaves
            // the earlier reports whole.
            File.WriteAllBytes(file + ".part", reports);
            File.Move(file + ".part", file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _stage.Log.Warn($"Events for the server can't be kept: {error.Message}");
        }
    }

    public byte[] ReadUnsent()
    {
        try
        {
            return File.ReadAllBytes(Path.Combine(folder, UnsentFileName));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A missing file counts as no reports. Reading leaves the file in place, so the same
            // bytes come back until WriteUnsent replaces them.
            return [];
        }
    }

    public void Dispose()
    {
        lock (_lock)
            Try(() => _file?.Dispose());
    }

    private static void Write(Utf8JsonWriter json, string name, object? value)
    {
        switch (value)
        {
            // A detail that is null or empty is left out of the line, while 0 and false are
            // written.
            case null or "":
                break;
            case bool flag:
                json.WriteBoolean(name, flag);
                break;
            case int or long:
                json.WriteNumber(name, Convert.ToInt64(value, null));
                break;
            case float or double or decimal:
                json.WriteNumber(name, Convert.ToDouble(value, null));
                break;
            default:
                json.WriteString(name, value.ToString());
                break;
        }
    }

    private void Append(byte[] line) => Try(() =>
    {
        _file ??= Open();
        // With 524,200 bytes in the file, a line of 100 would make 524,300, more than the 524,288
        // allowed, so it goes into a fresh file.
        if (_file.Length + line.Length > LargestFile)
        {
            _file.Dispose();
            File.Move(Path.Combine(folder, FileName), Path.Combine(folder, OldFileName), overwrite: true);
            _file = Open();
        }

        _file.Write(line);
    });

    /// <summary>A game that was killed may have left half a line, which must not spoil the next one.</summary>
    private FileStream Open()
    {
        Directory.CreateDirectory(folder);
        var file = new FileStream(Path.Combine(folder, FileName), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.ReadWrite | FileShare.Delete);
        if (file.Length == 0)
            return file;
        // Reading the last byte also leaves the position at the end, so that the next write
        // appends. An empty file has no such byte, and returns before this.
        file.Seek(-1, SeekOrigin.End);
        if (file.ReadByte() != '\n')
            file.WriteByte((byte)'\n');
        return file;
    }

    /// <summary>A full disk ends the record, not the game.</summary>
    private void Try(Action write)
    {
        if (_isBroken)
            return;
        try
        {
            write();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            _isBroken = true;
            _stage.Log.Warn($"Events are not recorded any more: {error.Message}");
        }
    }
}

/*
 * Loads int, float and string values from a JSON file into a dictionary at construction, and
 * writes the dictionary back as a whole on Save. The getters and setters of the base class touch
 * only memory; SafeFile does the replacing and retrying on disk. A random secret lies in two files
 * beside the preferences, and a mark derived from it is stored among the values, so the values
 * must be loaded before the secret is looked for. Write failures are not thrown but show in
 * HasUnsaved, Flush and TakeNotice.
 */
using System.Buffers;
using System.Security.Cryptography;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Quillo.Engine.Preferences;

/// <summary>
/// Preferences in one file, which is always replaced as a whole. What can't be read is kept under another name;
/// what can't be written is tried again by the next save. Either gives one notice, and the program goes on.
/// </summary>
public sealed class PreferenceFile : PreferenceStore
{
    private const string SecretMarkKey = "secretMark";

    private readonly SafeFile _file;
    private readonly SafeFile _secretFile;
    private readonly SafeFile _secretCopy;
    private readonly ArrayBufferWriter<byte> _text = new();

    private PreferenceNotice? _unreadable;
    private bool _isFailureNoticed;

    public PreferenceFile(string path)
    {
        _file = new SafeFile(path);
        _secretFile = new SafeFile(path + ".key");
        _secretCopy = new SafeFile(path + ".key.copy");
        // Read also gives null when there is no file yet; KeepAside then finds nothing to rename
        // and leaves no notice. An IOException comes out of here when another program holds the
        // file for seconds.
        if (_file.Read(Parse) is { } values)
            Values = values;
        else
            KeepAside();
        Secret = FindSecret() ?? MakeSecret();
    }

    public override ReadOnlyMemory<byte> Secret { get; }

    public override string Folder => Path.GetDirectoryName(_file.FullName)!;

    /// <summary>
    /// Save clears HasChanged even when the write fails, so a failure has to count as unsaved too.
    /// </summary>
    public override bool HasUnsaved => HasChanged || Failure is not null;

    /// <summary>
    /// A failed write of the secret's copy is left out: it neither blocks saving nor gives a
    /// notice.
    /// </summary>
    private Exception? Failure => _secretFile.Failure ?? _file.Failure;

    public override void Save()
    {
        // What is enciphered must not reach the disk before its key does.
        if (_secretFile.Failure is not null)
            WriteSecret(_secretFile, Secret.Span);
        if (_secretFile.Failure is not null)
            return;

        // The mark has to be among the values before they are turned into text.
        SetString(SecretMarkKey, MarkOf(Secret.Span));
        WriteText();
        _file.Write(_text.WrittenSpan);
        HasChanged = false;
    }

    public override bool Flush()
    {
        if (HasUnsaved)
            Save();
        // Write finishes in the background, so the failure is known only after this wait.
        _file.Flush();
        if (HasUnsaved)
            return false;
        _isFailureNoticed = false;
        return true;
    }

    public override void KeepAside()
    {
        if (_file.KeepAside() is { } name)
            _unreadable = new PreferenceNotice(PreferenceProblem.Unreadable, name);
    }

    public override PreferenceNotice? TakeNotice()
    {
        if (_unreadable is { } notice)
        {
            _unreadable = null;
            return notice;
        }

        // A disk that is nearly full takes one save and refuses the next: only a successful flush ends the matter.
        if (Failure is not { } failure || _isFailureNoticed)
            return null;
        _isFailureNoticed = true;
        var problem = DiskErrors.IsDiskFull(failure) ? PreferenceProblem.DiskFull : PreferenceProblem.NotWritable;
        return new PreferenceNotice(problem, _file.FullName);
    }

    /// <summary>
    /// All that is enciphered would be lost with its key, so that lies in two files. When they differ, the mark in the
    /// preferences tells which one is whole.
    /// </summary>
    private byte[]? FindSecret()
    {
        var (kept, copy) = (ReadSecret(_secretFile), ReadSecret(_secretCopy));
        var found = new[] { kept, copy }.OfType<byte[]>().ToArray();
        // The secret that matches the mark wins; if neither does, the main file goes before the
        // copy.
        var secret = found.FirstOrDefault(one => MarkOf(one) == GetString(SecretMarkKey)) ?? found.FirstOrDefault();
        if (secret is null)
            return null;
        // Also true when kept is null, because the file is missing or has the wrong length.
        if (kept?.AsSpan().SequenceEqual(secret) != true)
        {
            _secretFile.KeepAside();
            WriteSecret(_secretFile, secret);
        }

        if (copy?.AsSpan().SequenceEqual(secret) != true)
            WriteSecret(_secretCopy, secret);
        return secret;
    }

    private byte[] MakeSecret()
    {
        var secret = base.Secret.ToArray();
        _secretFile.KeepAside();
        WriteSecret(_secretFile, secret);
        WriteSecret(_secretCopy, secret);
        return secret;
    }

    private static byte[]? ReadSecret(SafeFile file) => file.Read(static bytes => bytes.Length == SecretSize ? bytes : null);

    private static string MarkOf(ReadOnlySpan<byte> secret) => Convert.ToHexStringLower(SHA256.HashData(secret).AsSpan(0, 8));

    private static void WriteSecret(SafeFile file, ReadOnlySpan<byte> secret)
    {
        // Write alone may still be settling; the wait lets Save check Failure right afterwards.
        file.Write(secret);
        file.Flush();
    }

    private void WriteText()
    {
        _text.ResetWrittenCount();
        var options = new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
        // Disposal at the end of the method flushes the last bytes into _text, before Save reads
        // it.
        using var writer = new Utf8JsonWriter(_text, options);
        writer.WriteStartObject();
        foreach (var (key, value) in Values)
        {
            writer.WritePropertyName(key);
            if (value is int whole)
                writer.WriteNumberValue(whole);
            else if (value is float number)
                writer.WriteFloatValue(number);
            else
                writer.WriteStringValue((string)value);
        }

        writer.WriteEndObject();
    }

    /// <summary>
    /// Gives null unless the text is one flat object: "[1]" ends the loop on a number, not on
    /// EndObject, and 3000000000 overflows GetInt32 with a FormatException. Of duplicate keys the
    /// last one counts.
    /// </summary>
    private static Dictionary<string, object>? Parse(byte[] text)
    {
        try
        {
            var values = new Dictionary<string, object>();
            var reader = new Utf8JsonReader(text);
            reader.Read();
            while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
            {
                var key = reader.GetString()!;
                reader.Read();
                values[key] = ParseValue(ref reader);
            }

            return reader.TokenType == JsonTokenType.EndObject ? values : null;
        }
        catch (Exception failure) when (failure is JsonException or FormatException or InvalidOperationException)
        {
            return null;
        }
    }

    private static object ParseValue(ref Utf8JsonReader reader)
    {
        if (reader.TokenType == JsonTokenType.String)
            return reader.GetString()!;
        // The written form decides the type: 3.0 becomes a float and 3 an int. The getters return
        // their fallback when the type differs.
        if (JsonFloats.IsFloat(reader.ValueSpan))
            return reader.GetSingle();
        return reader.GetInt32();
    }
}

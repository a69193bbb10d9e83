/*
 * Turns the root records into one JSON object, with each root under its class name. Write opens
 * the object and hands each root to Value, which calls the record's own Write; the record calls
 * back into Member, Name and Value, and nested records take the same path. These calls share one
 * JSON writer and one buffer, so an instance can do only one save at a time.
 */
using System.Buffers;
using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Json;

/// <summary>Writes records as JSON. Its buffer is used again for each save.</summary>
internal sealed class SaveWriter
{
    private readonly ArrayBufferWriter<byte> _text = new();
    private readonly Utf8JsonWriter _json;
    private bool _writesNulls;

    public SaveWriter()
    {
        // With validation skipped, the JSON writer does not check the structure: callers must pair
        // each name with one value themselves.
        var options = new JsonWriterOptions { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, SkipValidation = true };
        _json = new Utf8JsonWriter(_text, options);
    }

    /// <summary>
    /// The whole save as UTF-8, good until the next call. Texts that were never set are left out, or written as
    /// null for the game server.
    /// </summary>
    public ReadOnlySpan<byte> Write(IEnumerable<StorageBase> roots, bool writesNulls)
    {
        _writesNulls = writesNulls;
        // The buffer keeps its memory but starts over, which overwrites the span handed out
        // before. Resetting the JSON writer also drops any depth left by a save that broke off
        // with an exception.
        _text.ResetWrittenCount();
        _json.Reset();
        _json.WriteStartObject();
        foreach (var root in roots)
        {
            _json.WritePropertyName(root.GetType().Name);
            Value(root);
        }

        _json.WriteEndObject();
        // The JSON writer holds bytes back until it is flushed; without this the span would lack
        // the end of the text.
        _json.Flush();
        return _text.WrittenSpan;
    }

    /// <summary>
    /// Returns the writer so that a value can follow at once, as in Name(name).Value(value); a name
    /// alone would leave broken JSON.
    /// </summary>
    public SaveWriter Name(ReadOnlySpan<byte> name)
    {
        _json.WritePropertyName(name);
        return this;
    }

    public void Member(ReadOnlySpan<byte> name, string? value)
    {
        // A null that is not wanted drops the name as well, while an empty text is still written.
        if (value is not null || _writesNulls)
            _json.WriteString(name, value);
    }

    public void Member(ReadOnlySpan<byte> name, long value) => _json.WriteNumber(name, value);

    public void Member(ReadOnlySpan<byte> name, ulong value) => _json.WriteNumber(name, value);

    public void Member(ReadOnlySpan<byte> name, float value) => Name(name).Value(value);

    public void Member(ReadOnlySpan<byte> name, bool value) => _json.WriteBoolean(name, value);

    public void Member(ReadOnlySpan<byte> name, StorageBase value) => Name(name).Value(value);

    public void Value(string value) => _json.WriteStringValue(value);

    public void Value(long value) => _json.WriteNumberValue(value);

    public void Value(ulong value) => _json.WriteNumberValue(value);

    public void Value(float value) => _json.WriteFloatValue(value);

    public void Value(bool value) => _json.WriteBooleanValue(value);

    public void Value(StorageBase value)
    {
        _json.WriteStartObject();
        value.Write(this);
        _json.WriteEndObject();
    }

    public void Value<TKey, TValue>(StorageDictionary<TKey, TValue> entries, Action<SaveWriter, TValue> writeValue)
        where TKey : notnull
    {
        _json.WriteStartObject();
        foreach (var (key, value) in entries)
        {
            // JSON names must be texts, so a number key such as 7 becomes "7", in the same form
            // whatever the device's language.
            _json.WritePropertyName(key as string ?? Convert.ToString(key, CultureInfo.InvariantCulture)!);
            writeValue(this, value);
        }

        _json.WriteEndObject();
    }

    /// <summary>
    /// Items are written in list order, and writeItem must write exactly one value for each.
    /// </summary>
    public void Value<T>(StorageList<T> items, Action<SaveWriter, T> writeItem)
    {
        _json.WriteStartArray();
        foreach (var item in items)
            writeItem(this, item);
        _json.WriteEndArray();
    }
}

using System.Text.Json;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Json;

/// <summary>The root records of the save and the one text that holds them all, each under its class's name.</summary>
internal sealed class SaveRoots
{
    private readonly Dictionary<Type, StorageBase> _roots = [];
    private readonly SaveWriter _writer = new();

    public void Add(StorageBase root) => _roots[root.GetType()] = root;

    public T? Find<T>()
        where T : StorageBase => (T?)_roots.GetValueOrDefault(typeof(T));

    public void Clear()
    {
        foreach (var root in _roots.Values)
            root.Clear();
    }

    public ReadOnlySpan<byte> Write(bool writesNulls) => _writer.Write(_roots.Values, writesNulls);

    /// <summary>The save of somebody who has never played.</summary>
    public ReadOnlySpan<byte> WriteEmpty() => _writer.Write(_roots.Values.Select(static root => root.CreateEmpty()), writesNulls: true);

    /// <summary>Tries a text on empty records, so that a broken one never gets to the real ones.</summary>
    public bool CanRead(ReadOnlySpan<byte> text)
    {
        try
        {
            Read(text, _roots.Values.Select(root => root.CreateEmpty()));
            return true;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException or OverflowException)
        {
            return false;
        }
    }

    public void Read(ReadOnlySpan<byte> text) => Read(text, _roots.Values);

    private static void Read(ReadOnlySpan<byte> text, IEnumerable<StorageBase> roots)
    {
        var byName = roots.ToDictionary(root => root.GetType().Name);
        var reader = new Utf8JsonReader(text);
        reader.Read();
        reader.Expect(JsonTokenType.StartObject);
        while (reader.NextMember(out var name))
        {
            if (byName.TryGetValue(name, out var root))
                reader.Fill(root);
            else
                reader.Skip();
        }
    }
}

using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Engine;

namespace Quillo.Game.Data.Files;

/// <summary>Reads packaged tables. A broken file counts as missing, and the log says why.</summary>
public sealed class TableReader
{
    private readonly Stage _stage = Stage.Current;
    private readonly ParsedTables _parsed = Manager<ParsedTables>.Instance;

    /// <param name="path">The path without its ending.</param>
    /// <param name="type">How to read the rows.</param>
    public T? Read<T>(string path, JsonTypeInfo<T> type)
        where T : class =>
        Read(path, json => JsonSerializer.Deserialize(json, type));

    public T? Read<T>(string path, TableParser<T> parse)
        where T : class
    {
        path += ".json";
        try
        {
            return _parsed.Read(_stage.Assets.Source, path, parse);
        }
        catch (JsonException error)
        {
            _stage.Log.Error($"{path} is broken: {error.Message}");
            return null;
        }
    }
}

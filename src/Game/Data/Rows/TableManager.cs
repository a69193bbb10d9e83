using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Rows.Home;

namespace Quillo.Game.Data.Rows;

/// <summary>
/// Reads the small tables. The file of a table is named like its row class, without "table":
/// <see cref="TableRoom_Node"/> lies in "room_node".
/// </summary>
public sealed class TableManager
{
    private readonly TableReader _tables = Manager<TableReader>.Instance;
    private readonly EngineLog _log = Stage.Current.Log;
    private string _tableLocation = "configs/home";
    private string _testConfigPath = "";

    /// <param name="path">The folder of the tables.</param>
    /// <param name="testConfigPath">
    /// A folder on this machine whose tables win over the packaged ones, so that a designer can try a table without a
    /// new build; only developer builds give one.
    /// </param>
    public void InitLocation(string path, string testConfigPath = "")
    {
        _tableLocation = path;
        _testConfigPath = testConfigPath;
    }

    /// <summary>The rows in the order of the file; none when there is no file.</summary>
    public IReadOnlyList<T> GetTable<T>()
        where T : TableBase => ReadTestTable<T>() ?? GetTable<T>(_tableLocation);

    /// <summary>The same from another folder of the content.</summary>
    public IReadOnlyList<T> GetTable<T>(string folder)
        where T : TableBase => _tables.Read($"{folder}/{NameOf<T>()}", DeSerialize<T>) ?? [];

    public T? GetTableByID<T>(int id)
        where T : TableBase =>
        GetTable<T>().FirstOrDefault(row => row.GetID() == id);

    /// <summary>The file of a table, without its folder and ending.</summary>
    public static string NameOf<T>()
        where T : TableBase => NameOf(typeof(T));

    /// <inheritdoc cref="NameOf{T}"/>
    public static string NameOf(Type row) => row.Name.ToLowerInvariant().Replace("table", "");

    /// <summary>Reads a plain list of rows, or an object that holds the list under "v".</summary>
    public static List<T> DeSerialize<T>(ReadOnlySpan<byte> json)
        where T : TableBase
    {
        var type = (JsonTypeInfo<List<T>>)TableRowJson.Default.GetTypeInfo(typeof(List<T>))!;
        var reader = new Utf8JsonReader(json);
        reader.Read();
        if (reader.TokenType != JsonTokenType.StartObject)
            return JsonSerializer.Deserialize(json, type) ?? [];

        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var isRows = reader.ValueTextEquals("v");
            reader.Read();
            if (isRows)
                return JsonSerializer.Deserialize(ref reader, type) ?? [];
            reader.Skip();
        }
        return [];
    }

    /// <summary>A table that a designer tries out. One with a mistake is left out, and the log says where it is.</summary>
    private List<T>? ReadTestTable<T>()
        where T : TableBase
    {
        var file = Path.Combine(_testConfigPath, NameOf<T>() + ".json");
        if (_testConfigPath.Length == 0 || !File.Exists(file))
            return null;
        try
        {
            return DeSerialize<T>(File.ReadAllBytes(file));
        }
        catch (Exception failure) when (failure is JsonException or IOException)
        {
            _log.Broken($"{file} can't be tried: {failure.Message}");
            return null;
        }
    }
}

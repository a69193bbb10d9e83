using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Game.Data.Files;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rules;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Reads built tables for the checks and collects what is wrong with them.</summary>
internal sealed class TableFileReader(ContentFolders folders)
{
    private readonly Dictionary<Type, object> _rows = [];
    private readonly List<Problem> _problems = [];
    private readonly SheetPlaces _places = new(folders);

    public IReadOnlyList<Problem> Problems => _problems;

    /// <summary>The table, or an empty one when it is missing or broken.</summary>
    /// <param name="path">The path by which the game knows it, without its ending.</param>
    /// <param name="type">How to read the rows.</param>
    /// <param name="check">What the rows must keep.</param>
    public T Read<T>(string path, JsonTypeInfo<T> type, Func<T, IEnumerable<TableFault>>? check = null)
        where T : class, new()
    {
        if (Read(path, json => JsonSerializer.Deserialize(json, type)) is not { } table)
            return new T();
        Add(path, check?.Invoke(table) ?? []);
        return table;
    }

    public bool HasRows<T>()
        where T : TableBase => File.Exists(FileOf(PathOf<T>()));

    /// <summary>The rows of one of the small tables.</summary>
    public IReadOnlyList<T> ReadRows<T>()
        where T : TableBase
    {
        if (!_rows.TryGetValue(typeof(T), out var rows))
            _rows[typeof(T)] = rows = Read(PathOf<T>(), TableManager.DeSerialize<T>) ?? [];
        return (IReadOnlyList<T>)rows;
    }

    public void Add<T>(IEnumerable<TableFault> faults)
        where T : TableBase =>
        Add(PathOf<T>(), faults);

    public void Add(string path, IEnumerable<TableFault> faults) =>
        _problems.AddRange(faults.Select(fault => _places.Find(path + ".json", fault) is var (file, line) ? new Problem($"{fault}", file, line) : new Problem($"{fault}", FileOf(path))));

    private static string PathOf<T>()
        where T : TableBase =>
        "configs/home/" + TableManager.NameOf<T>();

    private T? Read<T>(string path, TableParser<T> parse)
        where T : class
    {
        var file = FileOf(path);
        if (!File.Exists(file))
        {
            _problems.Add(new Problem("The table is missing.", file));
            return null;
        }

        try
        {
            return parse(File.ReadAllBytes(file));
        }
        catch (JsonException error)
        {
            _problems.Add(new Problem(error.Message, file, (int)(error.LineNumber ?? -1) + 1));
            return null;
        }
    }

    private string FileOf(string path) => Path.Combine(folders.Output, path + ".json");
}

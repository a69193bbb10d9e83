using System.Collections;
using System.Reflection;
using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>A column of a table as the class of its rows knows it, or a table as the class of its file does.</summary>
/// <param name="Name">How people write it.</param>
/// <param name="Type">What the game reads there.</param>
/// <param name="Marks">What its cells name.</param>
internal sealed record Column(string Name, Type Type, IReadOnlyList<NamesAttribute> Marks)
{
    private static readonly Dictionary<Type, Dictionary<string, Column>> Known = [];

    /// <summary>What stands alone, such as the table of a file.</summary>
    public static Column Of<T>() => new(typeof(T).Name, typeof(T), []);

    /// <summary>Null for a column that the game does not read.</summary>
    public static Column? Find(Type row, string name) =>
        Of(row).GetValueOrDefault(name)
        ?? (row.GetCustomAttribute<OtherTablesAttribute>() is { Row: var other } ? new Column(name, other, []) : null);

    public static IReadOnlyDictionary<string, Column> Of(Type row)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(row, out var columns))
                Known[row] = columns = Read(row);
            return columns;
        }
    }

    /// <summary>What a list or a dictionary holds; null for anything else.</summary>
    public static Type? ItemOf(Type type) => type != typeof(string) && type.IsAssignableTo(typeof(IEnumerable)) && type.IsGenericType
        ? type.GetGenericArguments()[^1]
        : type.GetElementType();

    private static Dictionary<string, Column> Read(Type row)
    {
        const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;
        var columns = new Dictionary<string, Column>(StringComparer.OrdinalIgnoreCase);
        foreach (var property in row.GetProperties(Public).Where(static property => property.CanWrite))
            Add(property, property.PropertyType);
        foreach (var field in row.GetFields(Public))
            Add(field, field.FieldType);
        return columns;

        void Add(MemberInfo member, Type type)
        {
            var name = member.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? member.Name;
            columns[name] = new Column(name, type, [.. member.GetCustomAttributes<NamesAttribute>()]);
        }
    }
}

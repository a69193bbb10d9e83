using System.Collections;
using System.IO.Enumeration;
using System.Reflection;
using System.Text.Json.Serialization;
using Quillo.Engine.Templates;
using Quillo.Game.Data;
using Quillo.Game.Data.Rows;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>A column of a table as the class of its rows knows it, or a table as the class of its file does.</summary>
/// <param name="Name">How people write it.</param>
/// <param name="Type">What the game reads there.</param>
/// <param name="Marks">What its cells name.</param>
internal sealed record Column(string Name, Type Type, IReadOnlyList<NamesAttribute> Marks)
{
    private const string AnyLetters = "*";
    private const int LettersOfTypo = 2;

    private static readonly Dictionary<Type, IReadOnlyList<Column>> Known = [];

    /// <summary>What a single value is, also in a list.</summary>
    public Type Kind => Nullable.GetUnderlyingType(Type) ?? ItemOf(Type) ?? Type;

    /// <summary>The small tables of the home are read letter by letter, all others in any letter case.</summary>
    private bool IsExact { get; init; }

    /// <summary>What stands alone, such as the table of a file.</summary>
    public static Column Of<T>() => new(typeof(T).Name, typeof(T), []);

    /// <summary>What the game reads by a name; null when it reads nothing.</summary>
    public static Column? Find(string name, IReadOnlyCollection<Column> known) => known.FirstOrDefault(column => column.IsCalled(name));

    /// <summary>The same, or what was meant by a typo.</summary>
    public static Column? FindMeant(string name, IReadOnlyCollection<Column> known) =>
        Find(name, known) ?? known.Where(column => column.DistanceTo(name) <= Math.Min(LettersOfTypo, name.Length / 2)).MinBy(column => column.DistanceTo(name));

    public static IReadOnlyList<Column> Of(Type row)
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

    /// <summary>The right name in the place of what somebody has written.</summary>
    public string NameFor(string written) => IsCalled(written) ? written : Name.Replace(AnyLetters, string.Concat(written.Where(char.IsDigit)));

    private int DistanceTo(string name) => Spelling.Distance(name.ToLowerInvariant(), NameFor(name).ToLowerInvariant());

    private bool IsCalled(string name) => Name.Contains(AnyLetters)
        ? FileSystemName.MatchesSimpleExpression(Name, name)
        : Name.Equals(name, IsExact ? StringComparison.Ordinal : StringComparison.OrdinalIgnoreCase);

    private static List<Column> Read(Type row)
    {
        const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;
        return
        [
            .. row.GetProperties(Public).Where(static property => property.CanWrite).Where(IsWritten).Select(property => Make(property, property.PropertyType)),
            .. row.GetFields(Public).Select(field => Make(field, field.FieldType)),
            .. row.GetCustomAttributes<OthersAttribute>().Select(static others => new Column(others.Names, others.Type, [])),
        ];

        Column Make(MemberInfo member, Type type) =>
            new(member.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? member.Name, type, [.. member.GetCustomAttributes<NamesAttribute>()])
            {
                IsExact = row.IsSubclassOf(typeof(TableBase)),
            };
    }

    /// <summary>The game fills some properties by itself.</summary>
    private static bool IsWritten(PropertyInfo property) =>
        !property.IsDefined(typeof(JsonIgnoreAttribute)) && !property.IsDefined(typeof(JsonExtensionDataAttribute));
}

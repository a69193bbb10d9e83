/*
 * Holds the one set of JSON options for the tables, so that parts turned into nodes first and
 * tables written directly leave out the same members. Zeros inside lists, dictionaries and ready
 * nodes are no members and stay.
 */
using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Quillo.ContentBuild.Tables;

/// <summary>Writes tables the way the game reads them, without values that a missing member stands for anyway.</summary>
public static class TableJson
{
    private static readonly JsonSerializerOptions Options = new()
    {
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutEmptyMembers } },
    };

    /// <summary>
    /// Takes over the stream and closes it, even when writing fails, so callers can pass a newly
    /// created one and forget it.
    /// </summary>
    public static void Write<T>(Stream target, T tables)
    {
        using (target)
            JsonSerializer.Serialize(target, tables, Options);
    }

    public static JsonNode? ToNode<T>(T rows) => JsonSerializer.SerializeToNode(rows, Options);

    private static void LeaveOutEmptyMembers(JsonTypeInfo type)
    {
        // The default condition drops null and zero but keeps an empty list, hence this check. A
        // string is a sequence too, so an empty text is left out as well.
        foreach (var member in type.Properties.Where(member => typeof(IEnumerable).IsAssignableFrom(member.PropertyType)))
            member.ShouldSerialize = (_, value) => value is IEnumerable items && items.GetEnumerator().MoveNext();
    }
}

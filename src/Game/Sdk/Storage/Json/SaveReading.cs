using System.Text.Json;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Json;

internal static class SaveReading
{
    /// <summary>Fills a record from the object that the reader stands on; what the object lacks stays as it is.</summary>
    public static T Fill<T>(this ref Utf8JsonReader reader, T record)
        where T : StorageBase
    {
        reader.Expect(JsonTokenType.StartObject);
        while (reader.NextMember(out var member))
            record.Read(member, ref reader);
        return record;
    }

    /// <summary>Goes to the value of the next member that has one; false at the end of the object.</summary>
    public static bool NextMember(this ref Utf8JsonReader reader, out string name)
    {
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            name = reader.GetString()!;
            reader.Read();
            if (reader.TokenType != JsonTokenType.Null)
                return true;
        }

        name = "";
        return false;
    }

    public static void Expect(this in Utf8JsonReader reader, JsonTokenType token)
    {
        if (reader.TokenType != token)
            throw new JsonException($"{token} expected, not {reader.TokenType}.");
    }
}

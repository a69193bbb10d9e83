/*
 * Reads and writes the world file by hand, because its restaurant tables have numbered names that
 * no property of WorldTables could match. Read gathers the tables in whatever order they come and
 * joins them to the worlds at the end; Write puts out the list first and then a table for each
 * world. Both go by MapsKey, which counts from the place in the list and not from WorldId.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Worlds;

/// <summary>Ties the restaurants of a world file to their worlds, and apart again for writing.</summary>
internal sealed class WorldTablesConverter : JsonConverter<WorldTables>
{
    private const string WorldsKey = "worlds";

    public override WorldTables Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new JsonException("The worlds must be an object.");

        var tables = new WorldTables();
        var maps = new Dictionary<string, IReadOnlyList<WorldMapConfig>>();
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            var key = reader.GetString()!;
            reader.Read();
            // The exact name is tested first; a repeated key replaces what was read before.
            if (key == WorldsKey)
                tables.Worlds = JsonSerializer.Deserialize(ref reader, TableSetJson.Default.IReadOnlyListWorldConfig) ?? [];
            else if (IsMapsKey(key))
                maps[key] = JsonSerializer.Deserialize(ref reader, TableSetJson.Default.IReadOnlyListWorldMapConfig) ?? [];
            else
                reader.Skip();
        }

        // Joined only now, since "world1" may stand before "worlds". A world without a table gets
        // an empty list, and a table without a world is dropped. Setting MapConfigs also builds
        // the index by id.
        for (var i = 0; i < tables.Worlds.Count; i++)
            tables.Worlds[i].MapConfigs = maps.GetValueOrDefault(MapsKey(i), []);
        return tables;
    }

    public override void Write(Utf8JsonWriter writer, WorldTables value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WritePropertyName(WorldsKey);
        // MapConfigs is left out of this list by its JsonIgnore, so the restaurants are written
        // only below.
        JsonSerializer.Serialize(writer, value.Worlds, TableSetJson.Default.IReadOnlyListWorldConfig);
        for (var i = 0; i < value.Worlds.Count; i++)
        {
            writer.WritePropertyName(MapsKey(i));
            JsonSerializer.Serialize(writer, value.Worlds[i].MapConfigs, TableSetJson.Default.IReadOnlyListWorldMapConfig);
        }
        writer.WriteEndObject();
    }

    private static string MapsKey(int index) => $"world{index + 1}";

    /// <summary>
    /// "world12" passes, while "worlds" fails because "s" is no number.
    /// </summary>
    private static bool IsMapsKey(string key) =>
        key.StartsWith("world", StringComparison.Ordinal) && int.TryParse(key.AsSpan("world".Length), out _);
}

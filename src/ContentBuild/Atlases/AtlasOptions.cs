using System.Text.Json;

namespace Quillo.ContentBuild.Atlases;

/// <summary>The file "atlas.json" of an atlas.</summary>
public sealed class AtlasOptions
{
    private static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = System.Text.Json.Serialization.JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>Pixels for each canvas unit. The usual value is sharp in a window of 1920 × 1080.</summary>
    public float Scale { get; init; } = 1.44f;

    /// <summary>The emoji pictures that the atlas takes in, by sprite name.</summary>
    public Dictionary<string, EmojiSprite> Emoji { get; init; } = [];

    public static AtlasOptions Load(string file)
    {
        try
        {
            return JsonSerializer.Deserialize<AtlasOptions>(File.ReadAllBytes(file), Format) ?? new AtlasOptions();
        }
        catch (JsonException exception)
        {
            throw new ContentException($"This list cannot be read: {exception.Message}", file, (int)(exception.LineNumber ?? -1) + 1);
        }
    }
}

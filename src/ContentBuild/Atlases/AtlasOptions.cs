using System.Text.Json;

namespace Quillo.ContentBuild.Atlases;

/// <summary>The file "atlas.json" of an atlas.</summary>
public sealed class AtlasOptions
{
    /// <summary>Pixels for each canvas unit. The usual value is sharp in a window of 1920 × 1080.</summary>
    public float Scale { get; set; } = 1.44f;

    /// <summary>The emoji pictures that the atlas takes in, by sprite name.</summary>
    public Dictionary<string, EmojiSprite> Emoji { get; set; } = [];

    /// <summary>Drawings of other atlases that this one holds too, as paths from its folder on. "*" stands for any letters.</summary>
    public string[] Drawings { get; set; } = [];

    /// <summary>What drawings in here take in from other atlases: when one of these changes, the atlas is built anew.</summary>
    public string[] Parts { get; set; } = [];

    public static AtlasOptions Load(string file)
    {
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllBytes(file), AtlasJson.Default.AtlasOptions) ?? new AtlasOptions();
        }
        catch (JsonException exception)
        {
            throw new ContentException($"This list cannot be read: {exception.Message}", file, (int)(exception.LineNumber ?? -1) + 1);
        }
    }
}

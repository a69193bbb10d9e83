using System.Text.Json.Serialization;

namespace Quillo.Game.Gallery;

/// <summary>The file with the tables of the album. A table missing from the file is none here.</summary>
public sealed class GalleryTables
{
    [JsonPropertyName("card")]
    public IReadOnlyList<CardConfig>? CardConfigs { get; set; }
}

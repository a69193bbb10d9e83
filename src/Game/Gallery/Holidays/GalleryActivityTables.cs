using System.Text.Json.Serialization;

namespace Quillo.Game.Gallery;

/// <summary>The file with the albums of seasonal events.</summary>
public sealed class GalleryActivityTables
{
    public IReadOnlyList<GalleryActivityConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<GalleryActivityCardConfig> CardConfig { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(GalleryActivityTables))]
internal sealed partial class GalleryActivityJson : JsonSerializerContext;

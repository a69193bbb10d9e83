using System.Text.Json.Serialization;
using Quillo.Game.Data.Languages;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>The file with the albums of seasonal events.</summary>
public sealed class GalleryActivityTables
{
    [JsonPropertyName("i18n")]
    public IReadOnlyList<AddedI18nConfig>? Texts { get; set; }

    public IReadOnlyList<GalleryActivityConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<GalleryActivityCardConfig> CardConfig { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(GalleryActivityTables))]
public sealed partial class GalleryActivityJson : JsonSerializerContext;

using System.Text.Json.Serialization;

namespace Quillo.Game.Gallery.Tables;

/// <summary>How the tables of the album are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(GalleryTables))]
public sealed partial class GalleryJson : JsonSerializerContext;

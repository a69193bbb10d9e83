using System.Text.Json.Serialization;

namespace Quillo.Game.Level.Guides;

/// <summary>How the tables of guides in levels are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(GGTables))]
public sealed partial class GuideJson : JsonSerializerContext;

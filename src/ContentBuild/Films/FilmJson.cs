using System.Text.Json.Serialization;

namespace Quillo.ContentBuild.Films;

[JsonSourceGenerationOptions(
    PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
[JsonSerializable(typeof(Film))]
internal sealed partial class FilmJson : JsonSerializerContext;

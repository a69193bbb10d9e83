using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillo.ContentBuild.Atlases;

/// <summary>Reads "atlas.json" with code made at build time: each build reads these files, and this starts faster.</summary>
[JsonSerializable(typeof(AtlasOptions))]
[JsonSourceGenerationOptions(
    JsonSerializerDefaults.Web,
    AllowTrailingCommas = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
internal sealed partial class AtlasJson : JsonSerializerContext;

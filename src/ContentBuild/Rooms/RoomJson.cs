using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillo.ContentBuild.Rooms;

/// <summary>Reads "room.json" with code made at build time.</summary>
[JsonSerializable(typeof(RoomFile))]
[JsonSourceGenerationOptions(
    JsonSerializerDefaults.Web,
    AllowTrailingCommas = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow)]
internal sealed partial class RoomJson : JsonSerializerContext;

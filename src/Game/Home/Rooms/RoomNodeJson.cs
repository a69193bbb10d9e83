using System.Text.Json.Serialization;

namespace Quillo.Game.Home.Rooms;

/// <summary>Reads the layout files of rooms with code made at build time.</summary>
[JsonSerializable(typeof(IReadOnlyList<Quillo5RoomNodeCfg>))]
internal sealed partial class RoomNodeJson : JsonSerializerContext;

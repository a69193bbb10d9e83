namespace Quillo.Game.Sdk.Assets;

/// <summary>A room whose folders make bundles.</summary>
public sealed record RoomFolderInfo(string Path, bool InInitialPacket);

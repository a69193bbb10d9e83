namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>A room whose folders make bundles.</summary>
public sealed record RoomFolderInfo(string Path, bool InInitialPacket);

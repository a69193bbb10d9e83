namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>A restaurant, which may have another number on the server.</summary>
public sealed record CookingMapInfo(int LocalId, int RemoteId, bool InInitialPacket);

namespace Quillo.Game.Sdk.Core.Events.Profiles;

/// <summary>The server's save has taken the place of the one on this device.</summary>
/// <param name="Clear">It belongs to no player yet.</param>
public sealed record ProfileReplacedEvent(bool Clear);

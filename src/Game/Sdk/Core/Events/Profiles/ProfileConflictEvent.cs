using Quillo.Protocol;

namespace Quillo.Game.Sdk.Core.Events.Profiles;

/// <summary>Somebody has played on elsewhere, and the player must choose a save.</summary>
/// <param name="Server">The game server's.</param>
public sealed record ProfileConflictEvent(Profile Server);

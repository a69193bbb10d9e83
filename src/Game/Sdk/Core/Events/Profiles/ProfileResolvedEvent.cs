namespace Quillo.Game.Sdk.Core.Events.Profiles;

/// <summary>Two saves were in conflict, and one of them was chosen.</summary>
/// <param name="Server">It was the server's.</param>
public sealed record ProfileResolvedEvent(bool Server);

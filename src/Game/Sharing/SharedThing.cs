namespace Quillo.Game.Sharing;

/// <summary>What a player shows to others.</summary>
/// <param name="Title">Says in few words what it is.</param>
/// <param name="Text">Goes with the picture, with a link at its end.</param>
/// <param name="Picture">The content of a JPEG file.</param>
public sealed record SharedThing(string Title, string Text, byte[] Picture);

namespace Quillo.Game.Sdk.Plugins.Login;

/// <summary>A link as friends see it on the social network.</summary>
/// <param name="Address">Where it leads.</param>
/// <param name="Title">Stands over it.</param>
/// <param name="Text">Stands below the title.</param>
/// <param name="Picture">The address of a picture.</param>
public sealed record SocialLink(string Address, string Title, string Text, string Picture);

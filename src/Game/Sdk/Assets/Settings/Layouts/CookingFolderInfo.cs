namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>A folder that makes a bundle, here and on the server.</summary>
public sealed record CookingFolderInfo(string LocalPath, string RemotePath);

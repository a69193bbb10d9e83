namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>One line of the version file that belongs to a layout.</summary>
public sealed record BundleLayoutItem(string TargetPath, int VersionCode, string Md5);

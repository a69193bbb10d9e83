namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>One bundle of a layout.</summary>
/// <param name="LocalABPath">Below the bundle folder.</param>
/// <param name="DownloadABPath">On the server.</param>
/// <param name="VersionCode">Of the layout when the bundle was made.</param>
/// <param name="InInitialPacket">It ships with the program.</param>
/// <param name="DependenciesBundleNames">The bundles that it needs.</param>
public sealed record BundleLayoutEntry(
    string LocalABPath,
    string DownloadABPath,
    int VersionCode,
    bool InInitialPacket,
    IReadOnlyList<string> DependenciesBundleNames)
{
    public string Md5 { get; set; } = "";
}

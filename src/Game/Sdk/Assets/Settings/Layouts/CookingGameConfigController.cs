using Quillo.Engine;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>The bundles of the restaurants, which may have another path on the server than here.</summary>
public sealed class CookingGameConfigController : BundleLayout
{
    public static CookingGameConfigController Instance =>
        Stage.Current.Services.Get(static () => SettingsFile.Read(AssetJson.Default.CookingGameConfigController));

    public override string VersionFileName { get; set; } = "pathfile/pathfile_cooking.json";

    /// <summary>The folders that make bundles.</summary>
    public IReadOnlyList<CookingFolderInfo> FolderPaths { get; set; } = [];

    public IReadOnlyList<CookingMapInfo> MapInfos { get; set; } = [];

    protected override string Folder => "CommonCooking/";

    public BundleLayoutEntry Add(string localPath, string remotePath, bool isShipped) =>
        Add(localPath, remotePath, isShipped, dependencies: []);
}

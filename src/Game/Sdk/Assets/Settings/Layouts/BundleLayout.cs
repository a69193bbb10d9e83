using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>
/// How one kind of bundles lies on a server of its own, by version codes instead of the manifest. Only tools for authors
/// fill it; the game itself downloads by the manifest.
/// </summary>
public abstract class BundleLayout
{
    /// <summary>With a slash at the end. Left out, the bundles lie in a folder of the resource server.</summary>
    public string ReleaseServer { get; set; } = "";

    /// <summary>For all builds that are no release.</summary>
    public string BetaServer { get; set; } = "";

    /// <summary>Lists the checksums of all bundles.</summary>
    public abstract string VersionFileName { get; set; }

    public int ResVersionCode { get; set; }

    public List<BundleLayoutEntry> FakeVersionInfos { get; set; } = [];

    public string ResServerURL =>
        AddressOr(ConfigurationController.Instance.Version == VersionStatus.RELEASE ? ReleaseServer : BetaServer);

    public string AssetBundleDownloadPath => ResServerURL + FilePathTools.TargetName;

    /// <summary>On the resource server.</summary>
    protected abstract string Folder { get; }

    /// <summary>The entry of a bundle, in any letter case.</summary>
    public BundleLayoutEntry? GetRoomResInfoByABPath(string path) =>
        FakeVersionInfos.Find(entry => entry.LocalABPath.Equals(path, StringComparison.OrdinalIgnoreCase));

    public string GetDownLoadUrl(BundleLayoutEntry entry) => $"{AssetBundleDownloadPath}/{entry.DownloadABPath.ToLowerInvariant()}";

    /// <summary>For the tool that collects what ships with the program.</summary>
    public string GetDownLoadUrlForInitial(BundleLayoutEntry entry) =>
        $"{AddressOr(BetaServer)}{FilePathTools.TargetName}/{entry.DownloadABPath.ToLowerInvariant()}";

    /// <summary>Takes the checksums of a version file; entries that it does not know keep theirs.</summary>
    public void RefreshMd5(IReadOnlyCollection<BundleLayoutItem> items)
    {
        foreach (var entry in FakeVersionInfos)
        {
            var item = items.FirstOrDefault(item =>
                item.VersionCode == entry.VersionCode && item.TargetPath.Equals(entry.DownloadABPath, StringComparison.OrdinalIgnoreCase));
            entry.Md5 = item?.Md5 ?? entry.Md5;
        }
    }

    protected BundleLayoutEntry Add(string localPath, string remotePath, bool isShipped, params IReadOnlyList<string> dependencies)
    {
        var entry = new BundleLayoutEntry(localPath + ".ab", $"{ResVersionCode}/{remotePath}.ab", ResVersionCode, isShipped, dependencies);
        FakeVersionInfos.Add(entry);
        return entry;
    }

    private string AddressOr(string server) => server.Length > 0 ? server : ConfigurationController.Instance.ResServerURL + Folder;
}

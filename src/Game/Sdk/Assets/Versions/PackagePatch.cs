/*
 * Cleans the bundle folder after an update without copying anything into it, since shipped bundles
 * can be loaded from the program's own files. PatchVersionAfterOverLayInstall compares the
 * folder's manifest with the built-in one, empties the folder or sorts its files one by one, and
 * saves the built-in manifest as the new Version.txt. The notes gathered on the way end up in
 * PatchLog.txt. All of it runs synchronously, so the caller waits for the file work, including any
 * MD5 sums.
 */
using Quillo.Engine;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Assets.Versions;

/// <summary>
/// Brings the bundle folder in line with the program after an update: of what was downloaded, only what still holds and did
/// not come with the program itself is kept.
/// </summary>
public sealed class PackagePatch
{
    private const string PatchLogFile = "PatchLog.txt";

    private readonly Stage _stage = Stage.Current;
    private readonly VersionManager _versions = Manager<VersionManager>.Instance;
    private readonly FilePathTools _paths = Manager<FilePathTools>.Instance;
    private readonly List<string> _patchLog = [];

    public bool IsFirstInstall() => !_versions.HasLocal;

    /// <summary>Whether the bundle folder was filled by another program than this one, or not at all.</summary>
    public bool IsNeedPatchVersionAfterOverLayInstall() =>
        _versions.ReadLocal() is not { } local || local.UniqueID != _versions.ReadBuiltIn().UniqueID;

    /// <summary>
    /// Version.txt is replaced only after the cleaning, which compares against the old one and
    /// records the kept bundles in the shipped manifest.
    /// </summary>
    public void PatchVersionAfterOverLayInstall()
    {
        _patchLog.Clear();
        var shipped = _versions.ReadBuiltIn();
        if (_versions.ReadLocal() is { } local)
            KeepWhatHolds(local, shipped);
        else if (_versions.HasLocal)
            EmptyFolder();
        _versions.CreateFile("Version.txt", shipped.ToJson());
        if (Directory.Exists(_paths.PersistentDataPath_Platform)
            && Directory.GetFiles(_paths.PersistentDataPath_Platform) is [var only]
            && only.EndsWith("Version.txt", StringComparison.Ordinal))
        {
            Note("only Version.txt exist.");
        }

        // Written after the check for a lone Version.txt, so that this new log is not counted as a
        // second file.
        _versions.CreateFile(PatchLogFile, string.Join('\n', _patchLog));
    }

    /// <summary>
    /// An old manifest without a UniqueID, or bundles for an engine that this program can't read,
    /// cost the whole folder; a mere change of UniqueID leads to a check of each listed file.
    /// </summary>
    private void KeepWhatHolds(VersionInfo local, VersionInfo shipped)
    {
        var (oldEngine, newEngine) = (EngineVersion.Parse(local.EngineVersion), EngineVersion.Parse(shipped.EngineVersion));
        Note($"the downloaded copy is for {oldEngine}");
        Note($"the built-in manifest is for {newEngine}");
        if (string.IsNullOrEmpty(local.UniqueID) || !newEngine.CanRead(oldEngine))
            EmptyFolder();
        else if (local.UniqueID != shipped.UniqueID)
            DeleteOutdated(local, shipped);
    }

    private void EmptyFolder()
    {
        AssetUtils.Empty(_paths.PersistentDataPath_Platform);
        Manager<ResourcesManager>.Instance.Clear();
        Note("clear persistentDataPath_Platform because overlayinstall in old version.");
    }

    private void DeleteOutdated(VersionInfo local, VersionInfo shipped)
    {
        foreach (var (groupName, group) in shipped.ResGroups)
        {
            foreach (var (name, bundle) in group.AssetBundles.Where(bundle => _paths.IsFileExists(bundle.Key)).ToArray())
            {
                // A bundle that the program ships loses its downloaded copy even when the hashes
                // match, as VersionManager.IsHere falls back to the shipped one once the file is
                // gone. Others stay if they hold, and are marked as downloaded.
                if (!_paths.IsShipped(name) && Holds(local.Find(groupName, name), bundle))
                    group.Refresh(name, bundle with { State = AssetState.ExistInDownLoad });
                else
                    _stage.Guard(name, DeleteBundle);
            }
        }
    }

    private void DeleteBundle(string name)
    {
        File.Delete(_paths.GetBundleLoadPath(name));
        Manager<ResourcesManager>.Instance.Forget(name);
        DebugUtil.Log($"PatchVersionAfterOverLayInstall delete : {name}, because the program has it or the server a newer one");
    }

    /// <summary>A file that the old manifest does not know may still be the right one.</summary>
    private bool Holds(AssetBundleInfo? local, AssetBundleInfo shipped) => string.IsNullOrEmpty(local?.HashString)
        ? AssetUtils.BuildFileMd5(_paths.GetBundleLoadPath(shipped.AssetBundleName)) == shipped.Md5
        : local.HashString == shipped.HashString;

    private void Note(string line)
    {
        _patchLog.Add("PatchVersionAfterOverLayInstall " + line);
        DebugUtil.Log(_patchLog[^1]);
    }
}

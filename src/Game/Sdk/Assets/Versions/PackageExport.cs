/*
 * Syncs the bundle folder with the manifest built into the program and puts the shipped bundles
 * there. PatchVersionAfterOverLayInstall compares the folder's manifest with the built-in one,
 * keeps or deletes the files accordingly, saves the built-in manifest as the folder's new
 * Version.txt and then starts the export. CheckInInitialPacketExport can also run alone, and a
 * stored preference then lets it skip a build that is already done. Both are routines, so nothing
 * happens until they are stepped.
 */
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Assets.Versions;

/// <summary>
/// Brings the bundle folder in line with the program: a new installation gets the bundles that came with it, and after
/// an update those that were downloaded and still hold are kept.
/// </summary>
public sealed class PackageExport
{
    private const string PatchLogFile = "PatchLog.txt";
    /// <summary>
    /// Holds the UniqueID of the build whose bundles were last exported; it is written only after
    /// the export ran through without an exception.
    /// </summary>
    private const string ExportedKey = "InInitialPacketExported";

    private readonly Stage _stage = Stage.Current;
    private readonly VersionManager _versions = Manager<VersionManager>.Instance;
    private readonly FilePathTools _paths = Manager<FilePathTools>.Instance;
    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;
    private readonly List<string> _patchLog = [];

    /// <summary>
    /// Asks only whether Version.txt exists. One that is there but can't be parsed is no first
    /// install, yet it still needs the patch, because ReadLocal gives null for it.
    /// </summary>
    public bool IsFirstInstall() => !_versions.HasLocal;

    /// <summary>Whether the bundle folder was filled by another program than this one, or not at all.</summary>
    public bool IsNeedPatchVersionAfterOverLayInstall() =>
        _versions.ReadLocal() is not { } local || local.UniqueID != _versions.ReadBuiltIn().UniqueID;

    /// <summary>
    /// The cleaning has to come before Version.txt is written: it needs the old manifest, may empty
    /// the folder, and marks kept bundles in the shipped manifest, which is then saved with those
    /// marks.
    /// </summary>
    public IEnumerator<Wait?> PatchVersionAfterOverLayInstall()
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

        _versions.CreateFile(PatchLogFile, string.Join('\n', _patchLog));
        // Forced, because the preference may already name this build although the folder was just
        // emptied, for example after an unreadable Version.txt; the shipped bundles would then
        // stay away.
        yield return Wait.For(_stage.Routines.Start(CheckInInitialPacketExport(force: true)));
    }

    /// <summary>
    /// Puts the bundles that came with the program into the bundle folder, once for each build of it. After a failure the
    /// game reads them where they are, and the next start tries again.
    /// </summary>
    public IEnumerator<Wait?> CheckInInitialPacketExport(bool force = false)
    {
        var build = _versions.ReadBuiltIn().UniqueID ?? "";
        if (_paths.StreamingAssetsPath_Platform is not { } package || (!force && _preferences.GetString(ExportedKey) == build))
            yield break;

        // The names are collected before the task starts, so the worker thread gets a finished
        // array and does not read the settings.
        var bundles = AssetConfigController.Instance.Groups
            .SelectMany(group => group.GetInInitialPacketPaths())
            .Select(name => name + FilePathTools.BundleEnding)
            .ToArray();
        var export = Task.Run(() => Export(package, bundles));
        yield return Wait.For(export);
        if (export.Exception?.InnerException is { } failure)
        {
            _stage.Log.Error(failure);
            TellOf(failure);
            yield break;
        }

        _preferences.SetString(ExportedKey, build);
        DebugUtil.Log("CheckInInitialPacketExport finish");
    }

    private static void TellOf(Exception failure)
    {
        if (DiskErrors.IsDiskFull(failure))
            Manager<EventManager>.Instance.Trigger(new DiskFullEvent());
        else
            Manager<EventManager>.Instance.Trigger(new ConfirmWindowEvent("&key.UI_note_save_text"));
    }

    /// <summary>
    /// Runs on a worker thread. The first file that fails ends the loop, and its exception reaches
    /// the routine through the task; files placed before it stay.
    /// </summary>
    private void Export(string package, string[] bundles)
    {
        foreach (var name in bundles)
            HardLink.LinkOrCopy(Path.Combine(package, name), _paths.GetBundleLoadPath(name));
    }

    /// <summary>
    /// Program 2020.3.40 can't read bundles for 2020.3.30, which lie before the 2020.3.34 border,
    /// so the folder is emptied; those for 2020.3.35 are checked one by one. With equal UniqueIDs
    /// nothing is touched.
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

    /// <summary>
    /// Goes through the shipped manifest only, so a file that it does not list stays in the folder.
    /// ToArray completes the file checks before the first entry is refreshed or file deleted.
    /// </summary>
    private void DeleteOutdated(VersionInfo local, VersionInfo shipped)
    {
        foreach (var (groupName, group) in shipped.ResGroups)
        {
            foreach (var (name, bundle) in group.AssetBundles.Where(bundle => _paths.IsFileExists(bundle.Key)).ToArray())
            {
                // With a hash in the old manifest, the two hashes decide and the file is not read;
                // without one, the file's MD5 is computed and must equal the shipped Md5.
                if (Holds(local.Find(groupName, name), bundle))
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
        DebugUtil.Log($"PatchVersionAfterOverLayInstall delete : {name} ,because with different md5");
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

/*
 * Runs as one routine that starts on the first frame and waits for each stage in turn: fetch the
 * server's manifest, test the shipped bundles, download what is not here, then try every bundle
 * that manifest lists. All stages write to one shared report, and a failure there is only noted,
 * so later stages still run and the last line gives the verdict. Stages give up a frame between
 * bundles so that progress can be drawn. Callers start it through CheckStart and can watch IsOver
 * before reading HasFailed and Report.
 */
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Events;

namespace Quillo.Game.Sdk.Assets.Check;

/// <summary>
/// Finds out whether every bundle of the build is here or can be downloaded, and can be used, and reports on screen. It begins
/// with an empty bundle folder, so that the next start of the game is like the first.
/// </summary>
public sealed class AssetCheck : Behaviour
{
    private const string Template = "UI/Basic/AssetCheck";

    private readonly FilePathTools _paths = Manager<FilePathTools>.Instance;
    private readonly VersionManager _versions = Manager<VersionManager>.Instance;
    private readonly AssetReport _report = new();

    [Authored]
    public SceneObject Text { get; set; } = null!;

    /// <summary>Nothing more will be reported.</summary>
    public bool IsOver { get; private set; }

    public bool HasFailed => _report.HasFailed;

    public string Report => _report.Text;

    /// <summary>Leaves the game for the check.</summary>
    public static AssetCheck? CheckStart()
    {
        // Listeners are told before the resources are cleared, and only then is the check's own
        // template made. The result is null when the template can't be made.
        Manager<EventManager>.Instance.Trigger(new AssetCheckClearEvent());
        Manager<ResourcesManager>.Instance.Clear();
        return Stage.Current.Templates.Make(Template)?.Get<AssetCheck>();
    }

    protected override void OnFirstFrame() => StartRoutine(Run());

    private IEnumerator<Wait?> Run()
    {
        // Three states: null while no answer has come, then true or false from the callback. The
        // wait below ends on either answer.
        bool? isServerThere = null;
        _versions.EndProtect();
        StartRoutine(_versions.LoadRemoteVersionFile(loaded => isServerThere = loaded));
        yield return Wait.Until(() => isServerThere is not null);
        if (isServerThere == true)
        {
            Show("init version done");
            // Has to come before the downloads: it empties the bundle folder, and what is still
            // here after that decides what gets downloaded.
            yield return Wait.For(StartRoutine(CheckInitPackage()));
            yield return Wait.For(StartRoutine(DownLoadAllAsset()));
            // Templates are made only in this pass, because they may show pictures from other
            // bundles and the downloads have finished by now.
            yield return Wait.For(StartRoutine(CheckAsset([.. Bundles(_versions.RemoteVersionFile!).Keys], makesTemplates: true)));
            Show("check all asset done");
        }
        else
        {
            // Marks the report as failed, so the closing line below says so although no bundle was
            // tried.
            _report.Fail("Server unreachable? Try again later. " + _paths.AssetBundleDownloadPath);
        }

        _report.Result();
        Refresh();
        // Set last, so whoever waits for it finds the verdict already in the report.
        IsOver = true;
    }

    /// <summary>Compares what came with the game with the manifest that came with it, and tries it.</summary>
    private IEnumerator<Wait?> CheckInitPackage()
    {
        AssetUtils.Empty(_paths.PersistentDataPath_Platform);
        Show("clean initpackage done");
        var known = Bundles(_versions.ReadBuiltIn());
        // One group that claims the bundle for the initial packet is enough.
        var shipped = known.Keys.Where(name => AssetConfigController.Instance.Groups.Any(group => group.IsInInitialPacket(name))).ToArray();
        _report.Begin("compare");
        foreach (var (index, name) in shipped.Index())
        {
            // A missing or unreadable file gives null instead of an exception, so it is reported
            // as a mismatch and the loop goes on.
            if (AssetUtils.BuildFileMd5(FileOf(name)) != known[name])
                _report.Fail($"{name} md5 not equal version record");
            _report.Progress(index + 1, shipped.Length);
            Refresh();
            yield return Wait.Frame;
        }

        Show("compare initpackage done");
        yield return Wait.For(StartRoutine(CheckAsset(shipped, makesTemplates: false)));
        Show("check initpackage done");
    }

    /// <summary>Where the game would read it.</summary>
    private string FileOf(string bundle) => _paths.FindBundle(bundle).FirstOrDefault() ?? _paths.GetBundleLoadPath(bundle);

    /// <summary>The server of an installed game has only what did not come with that.</summary>
    private IEnumerator<Wait?> DownLoadAllAsset()
    {
        var manager = Manager<DownloadManager>.Instance;
        // The array matters: it starts each download once. Left as a lazy query, every count in
        // the loop below would ask for the downloads again.
        var downloads = Bundles(_versions.RemoteVersionFile!)
            .Where(bundle => !_versions.IsHere(bundle.Key, _versions.RemoteVersionFile!.Find(bundle.Key)?.HashString ?? ""))
            .Select(bundle => manager.DownloadInSeconds(bundle.Key, bundle.Value ?? "", ReportFailure))
            .ToArray();
        _report.Begin("download");
        for (var done = 0; done < downloads.Length;)
        {
            yield return Wait.Frame;
            // Counted afresh each frame, with failed downloads included once they finish: 2 of 8
            // shows 25.0%. With nothing to download the loop is skipped.
            done = downloads.Count(download => download.IsFinished);
            _report.Progress(done, downloads.Length);
            Refresh();
        }

        Show("download all asset done");
    }

    private void ReportFailure(DownloadInfo download)
    {
        if (download.Result != DownloadResult.Success)
            _report.Fail("can not download : " + download.Url);
    }

    private IEnumerator<Wait?> CheckAsset(string[] bundles, bool makesTemplates)
    {
        var trial = new BundleTrial(Stage, _report, makesTemplates);
        _report.Begin("load bundle");
        foreach (var (index, name) in bundles.Index())
        {
            // The trial reports an unreadable bundle itself, so one bad file doesn't keep the rest
            // from being tried.
            trial.Run(name, FileOf(name));
            _report.Progress(index + 1, bundles.Length);
            Refresh();
            yield return Wait.Frame;
        }
    }

    /// <summary>All bundles of a manifest with their MD5.</summary>
    private static Dictionary<string, string?> Bundles(VersionInfo manifest) => manifest.ResGroups.Values
        .SelectMany(group => group.AssetBundles)
        .DistinctBy(bundle => bundle.Key)
        .ToDictionary(bundle => bundle.Key, bundle => bundle.Value.Md5);

    private void Show(string line)
    {
        _report.Log(line);
        Refresh();
    }

    /// <summary>The newest line stays in view.</summary>
    private void Refresh()
    {
        Text.Get<Label>()!.Text = _report.Text;
        // The layout runs before the scrolling, so that the end of the list is found with the new
        // text's height.
        Stage.Layout.Run();
        Object.GetInTree<ScrollView>()!.NormalizedPosition = System.Numerics.Vector2.Zero;
    }
}

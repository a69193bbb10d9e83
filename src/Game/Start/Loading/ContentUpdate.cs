using System.Diagnostics;
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Bundles;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Systems;
using Quillo.Game.UI.Waiting;

namespace Quillo.Game.Start.Loading;

/// <summary>
/// Brings the content up to date while the loading screen shows. Without a server, with one that keeps the player
/// waiting, or when a download fails, the game goes on with what is here.
/// </summary>
public sealed class ContentUpdate
{
    private static readonly GroupEnum[] AlwaysNeeded = [GroupEnum.HomeUI, GroupEnum.HomeData, GroupEnum.Common, GroupEnum.Config];

    /// <summary>
    /// Nobody notices a wrong letter in a text, a table or a template until it is too late, and all of them are small. In
    /// pictures and sounds it is noticed when they are read.
    /// </summary>
    private const long LargestText = 1 << 20;

    /// <summary>A server that sends nothing for so long is late.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    /// <summary>The syrup runs so much faster when there is nothing to wait for.</summary>
    private const float Hurry = 3;

    private readonly Stage _stage = Stage.Current;
    private readonly VersionManager _versions = Manager<VersionManager>.Instance;
    private readonly DownloadManager _downloads = Manager<DownloadManager>.Instance;
    private readonly PackagePatch _package = Manager<PackagePatch>.Instance;
    private readonly LocaleConfigManager _texts = Manager<LocaleConfigManager>.Instance;
    private readonly Stopwatch _late = new();
    private readonly List<DownloadInfo> _files = [];

    /// <summary>For how long the server may be late, all in all.</summary>
    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(13);

    /// <summary>How far the loading screen is with it: 5 when the bundle folder suits the program, 70 at the end.</summary>
    public float Percent { get; private set; }

    public IEnumerator<Wait?> Run()
    {
        if (_package.IsNeedPatchVersionAfterOverLayInstall())
        {
            if (_package.IsFirstInstall())
                _versions.StartProtect();
            _package.PatchVersionAfterOverLayInstall();

            // The game had to read some texts before, for its first picture.
            _texts.Forget();
        }

        Percent = 5;

        var groups = AlwaysNeeded.Select(static group => AssetBundleEnum.GroupNames[group]).ToArray();
        var needed = groups.SelectMany(_versions.GetFilesInGroup).ToArray();
        if (Manager<ResourcesManager>.Instance.Bundles is { } bundles)
            yield return Wait.For(Mend(bundles, needed));

        yield return Wait.For(_stage.Routines.Start(AskForManifest()));
        if (_versions.OfflineMode)
            yield break;

        Percent = 10;
        foreach (var (name, md5) in groups.SelectMany(group => _versions.GetUpdateFilesDict(group)).DistinctBy(file => file.Key))
            _files.Add(_downloads.DownloadInSeconds(name, md5, Record));
        if (_files.Count == 0)
        {
            Manager<EventDispatcher>.Instance.DispatchEvent(new SpeedUpLoadingAnimation(Hurry));
            yield break;
        }

        yield return Wait.For(_stage.Routines.Start(WaitForDownloads()));
        _texts.Forget();
    }

    /// <summary>
    /// Gets what a room still lacks, for not all of them come with the program. Without a server the player comes home to
    /// a room that is here.
    /// </summary>
    public IEnumerator<Wait?> GetRoom(int roomId)
    {
        if (!DataUtils.IsIdValid(roomId))
            yield break;

        // A new installation takes what came with it for the newest, until it needs more than that.
        if (_versions.ProtectMode && !LevelResVisiter.IsRoomResReady(roomId))
        {
            _versions.EndProtect();
            yield return Wait.For(_stage.Routines.Start(AskForManifest()));
        }

        if (_versions.OfflineMode || _versions.RemoteVersionFile is null)
            yield break;
        foreach (var file in GlobalSystem<LevelResVisiter>.Instance.GetRoomNeedDownloadRes(roomId, checkMd5: true))
            _files.Add(_downloads.DownloadInSeconds(file.Key, file.Md5, Record));
        yield return Wait.For(_stage.Routines.Start(WaitForDownloads()));
    }

    private IEnumerator<Wait?> AskForManifest()
    {
        bool? isServerThere = null;
        _late.Start();
        _versions.LoadVersionFile(loaded => isServerThere = loaded);
        yield return Wait.Until(() => isServerThere is not null || _late.Elapsed > Patience);
        _late.Stop();
        if (isServerThere != true)
            _versions.StartOfflineMode();
    }

    private Task Mend(BundleAssets bundles, IReadOnlyList<string> names)
    {
        var checksums = _versions.ReadChecksums();
        return Task.Run(() =>
        {
            foreach (var name in names)
                bundles.Mend(name, checksums, LargestText);
        });
    }

    /// <summary>
    /// What has arrived when the patience ends stays, and the next start goes on from there. A disk that refuses one file
    /// refuses them all.
    /// </summary>
    private IEnumerator<Wait?> WaitForDownloads()
    {
        var progress = _downloads.Progress;
        var silence = Stopwatch.StartNew();
        var isRefused = false;
        _downloads.FileChanged += Watch;
        while (_downloads.IsBusy && !isRefused && _late.Elapsed < Patience)
        {
            yield return Wait.Frame;

            // Somebody else may be waiting for a file, too.
            if (_files.Count > 0)
                Percent = 10 + (60 * _files.Average(static file => file.IsFinished ? 1 : file.CurrProgress));
            if (_downloads.Progress != progress)
            {
                progress = _downloads.Progress;
                silence.Restart();
                _late.Stop();
            }
            else if (silence.Elapsed > Pause)
            {
                _late.Start();
            }
        }

        _downloads.FileChanged -= Watch;
        if (!_downloads.IsBusy)
            yield break;
        _stage.Log.Warn($"{(isRefused ? "The disk takes no more" : "The server keeps the game waiting")}: the update has to go on next time.");
        _downloads.AbortAllDownloadTask();
        _versions.StartOfflineMode();

        void Watch(DownloadFileEvent change) => isRefused |= change.Stage is DownloadFileEvent.DiskFull or DownloadFileEvent.CannotWrite;
    }

    private void Record(DownloadInfo download)
    {
        if (download.Result == DownloadResult.Success)
            _versions.RefreshRemoteToLocal([download.FileName]);
    }
}

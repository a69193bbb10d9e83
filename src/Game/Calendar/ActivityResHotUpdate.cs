using Quillo.Engine;
using Quillo.Game.Sdk.Assets.Downloads;

namespace Quillo.Game.Calendar;

/// <summary>
/// Downloads what events and sale packs need. Nobody sees one of them before all its files are here.
/// </summary>
/// <param name="type">Whose files they are.</param>
public abstract class ActivityResHotUpdate(ActivityResType type)
{
    private readonly Dictionary<string, IReadOnlyList<ActivityFile>> _files = [];
    private readonly HashSet<string> _complete = [];

    protected Stage Stage { get; } = Stage.Current;

    /// <summary>Whether an event could be shown when somebody last looked.</summary>
    /// <param name="activityId">Null or empty for none.</param>
    public bool IsActivityResourcesDownloaded(string? activityId) => activityId is not null && _complete.Contains(activityId);

    /// <summary>Looks anew which events have all their files.</summary>
    public void CheckActivityResState()
    {
        foreach (var (id, files) in _files)
        {
            if (files.All(static file => file.IsHere))
                _complete.Add(id);
            else
                _complete.Remove(id);
        }
    }

    /// <summary>Downloads what is missing.</summary>
    public void TryPullActivityRes()
    {
        foreach (var (id, files) in _files)
        {
            foreach (var file in files.Where(static file => !file.IsHere))
                Manager<DownloadManager>.Instance.DownloadInSeconds(id, file.FullName, type, download => DownLoadPost(download, file));
        }
    }

    /// <param name="activityId">Whose files they are.</param>
    /// <param name="names">As the server calls them; none is fine.</param>
    /// <exception cref="FormatException">A name makes no sense.</exception>
    /// <exception cref="Engine.Content.UnsafePathException">A name leads out of the bundle folder.</exception>
    protected void SetFiles(string activityId, IEnumerable<string> names) => _files[activityId] = [.. names.Select(ActivityFile.Parse)];

    private void DownLoadPost(DownloadInfo download, ActivityFile file)
    {
        if (download.Result == DownloadResult.Success)
            Stage.Guard(file, static file => file.Mark());
        else if (download.Result != DownloadResult.ForceAbort)
            Stage.Log.Warn($"can not download : {download.Url}");
    }
}

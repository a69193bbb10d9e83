using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Sdk.Assets.Downloads;

/// <summary>Downloads every bundle of the server that has a word in its name and is not here, such as "map3".</summary>
public sealed class NamedDownload(string word) : DownloadingListener
{
    public IReadOnlyCollection<string> Files { get; private set; } = [];

    public bool HasFinished { get; private set; }

    /// <summary>Why it failed; null also when there is no network, of which the player is told already.</summary>
    public string? Failure { get; private set; }

    public IEnumerator<Wait?> Run()
    {
        var versions = Manager<VersionManager>.Instance;
        versions.EndProtect();
        bool? isServerThere = null;
        versions.LoadVersionFile(loaded => isServerThere = loaded);
        yield return Wait.Until(() => isServerThere is not null);
        if (isServerThere == false)
        {
            OnDownloadVersionFileFailed();
            yield break;
        }

        var files = versions.RemoteVersionFile!.ResGroups.Values
            .SelectMany(group => group.AssetBundles)
            .Where(bundle => bundle.Key.Contains(word, StringComparison.OrdinalIgnoreCase))
            .ToDictionary(bundle => bundle.Key, bundle => bundle.Value.Md5 ?? "");
        Files = files.Keys;
        if (files.Count == 0)
            Failure = $"the resource server has no bundle '{word}'";
        else
            yield return Wait.For(Stage.Current.Routines.Start(DownloadUtils.DownloadRes(this, files, word)));
    }

    public void OnDownloadVersionFileFailed() => Failure = "the resource server does not answer";

    public void OnDownloadResFailed() => Failure = "a download failed, and the log says why";

    public void OnDownloadFinished() => HasFinished = true;

    public void OnDownloading(float progress)
    {
    }
}

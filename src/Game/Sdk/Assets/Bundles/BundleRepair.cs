using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;

namespace Quillo.Game.Sdk.Assets.Bundles;

/// <summary>Fetches a bundle of which there is no good copy left, and tells the player when it can't be had.</summary>
internal sealed class BundleRepair(string name)
{
    private readonly VersionManager _versions = Manager<VersionManager>.Instance;

    public IEnumerator<Wait?> Run()
    {
        bool? isServerThere = null;
        _versions.LoadVersionFile(loaded => isServerThere = loaded);
        yield return Wait.Until(() => isServerThere is not null);

        var result = DownloadResult.ForceAbort;
        while (result == DownloadResult.ForceAbort)
        {
            // A change of the scene ends all downloads, but the next scene needs this one as well.
            var download = Fetch();
            yield return Wait.Until(() => download is null or { IsFinished: true });
            result = download?.Result ?? DownloadResult.Failed;
        }

        if (result != DownloadResult.Success)
        {
            Tell(IsNowhere(result, isServerThere!.Value) ? "&key.UI_files_broken" : "&key.UI_files_damaged");
            yield break;
        }

        _versions.RefreshRemoteToLocal([name]);
        Manager<EventManager>.Instance.Trigger(new BundleMendedEvent(name));
    }

    /// <summary>The loading screen may get the file after all, before the player reads of it.</summary>
    private static void Tell(string text) => Manager<EventManager>.Instance.Trigger(
        new ConfirmWindowEvent(text) { IsStillTrue = static () => Manager<ResourcesManager>.Instance.Bundles is { HasLost: true } });

    /// <summary>The server of an installed game has only what did not come with that: no network brings the rest back.</summary>
    private static bool IsNowhere(DownloadResult result, bool isServerThere) => isServerThere && result == DownloadResult.Failed;

    private DownloadInfo? Fetch() => _versions.RemoteVersionFile?.Find(name)?.Md5 is { } md5
        ? Manager<DownloadManager>.Instance.DownloadInSeconds(name, md5)
        : null;
}

using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with downloads.</summary>
internal static class AssetCommands
{
    /// <summary>"check-bundles": lays out, downloads and tries every bundle, and fails if one does.</summary>
    public static IEnumerator<Wait?> CheckBundles(DriveContext context, IReadOnlyList<string> arguments)
    {
        var check = AssetCheck.CheckStart() ?? throw new DriveException("the check has no template");
        yield return Wait.Until(() => check.IsOver);
        context.Output.WriteLine(check.Report);
        if (check.HasFailed)
            throw new DriveException("some bundles can't be used");
    }

    /// <summary>"download map3": gets every bundle of the server that has the word in its name and is not here.</summary>
    public static IEnumerator<Wait?> Download(DriveContext context, IReadOnlyList<string> arguments)
    {
        var word = DriveContext.Text(arguments, 0);
        var versions = Manager<VersionManager>.Instance;
        versions.EndProtect();
        bool? isServerThere = null;
        versions.LoadVersionFile(loaded => isServerThere = loaded);
        yield return Wait.Until(() => isServerThere is not null);
        if (isServerThere == false)
            throw new DriveException("the resource server does not answer");

        var files = versions.RemoteVersionFile!.ResGroups.Values
            .SelectMany(group => group.AssetBundles)
            .Where(bundle => bundle.Key.Contains(word, StringComparison.OrdinalIgnoreCase))
            .ToDictionary(bundle => bundle.Key, bundle => bundle.Value.Md5 ?? "");
        if (files.Count == 0)
            throw new DriveException($"the resource server has no bundle '{word}'");

        var listener = new Listener();
        yield return Wait.For(context.Stage.Routines.Start(DownloadUtils.DownloadRes(listener, files, word)));
        if (listener.Failure is { } failure)
            throw new DriveException(failure);
        context.Output.WriteLine($"{word}: {string.Join(", ", files.Keys)}");
    }

    private sealed class Listener : DownloadingListener
    {
        public string? Failure { get; private set; }

        public void OnDownloadVersionFileFailed() => Failure = "the resource server does not answer";

        public void OnDownloadResFailed() => Failure = "a download failed, and the log says why";

        public void OnDownloadFinished()
        {
        }

        public void OnDownloading(float progress)
        {
        }
    }
}

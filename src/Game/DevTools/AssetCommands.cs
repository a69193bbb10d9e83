using System.Net;
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Engine.Web;
using Quillo.Game.Sdk.Assets.Check;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with downloads.</summary>
internal static class AssetCommands
{
    /// <summary>"check-bundles": lays out, downloads and tries every bundle, and fails if one does.</summary>
    public static IEnumerator<Wait?> CheckBundles(DriveContext context, IReadOnlyList<string> arguments)
    {
        var address = AddressOfShipped();
        var shipped = address is null ? null : Manager<WebTransport>.Instance.FetchAsync(new WebCall(address) { Method = HttpMethod.Head });
        if (shipped is not null)
            yield return Wait.For(shipped);
        if (shipped is { IsCompletedSuccessfully: true, Result.Status: (int)HttpStatusCode.NotFound })
            throw new DriveException("an installed game's server has only what did not come with it: check the bundles in a checkout");
        var check = AssetCheck.CheckStart() ?? throw new DriveException("the check has no template");
        yield return Wait.Until(() => check.IsOver);
        context.Output.WriteLine(check.Report);
        if (check.HasFailed)
            throw new DriveException("some bundles can't be used");
    }

    /// <summary>"download map3": gets every bundle of the server that has the word in its name and is not here.</summary>
    public static IEnumerator<Wait?> Download(DriveContext context, IReadOnlyList<string> arguments)
    {
        var download = new NamedDownload(DriveContext.Text(arguments, 0));
        yield return Wait.For(context.Stage.Routines.Start(download.Run()));
        if (download.Failure is { } failure)
            throw new DriveException(failure);
        context.Output.WriteLine($"{arguments[0]}: {string.Join(", ", download.Files)}");
    }

    /// <summary>Where the server gives out a bundle that also came with the program, if it does.</summary>
    private static string? AddressOfShipped()
    {
        var versions = Manager<VersionManager>.Instance;
        return versions.ReadBuiltIn().ResGroups.Values
            .SelectMany(static group => group.AssetBundles.Keys)
            .Where(static name => AssetConfigController.Instance.Groups.Any(group => group.IsInInitialPacket(name)))
            .Select(versions.GetRemoteAssetBundleUrl)
            .FirstOrDefault();
    }
}

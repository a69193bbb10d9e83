using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets.Check;
using Quillo.Game.Sdk.Assets.Downloads;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with downloads.</summary>
internal static class AssetCommands
{
    /// <summary>"check-bundles": downloads what did not come with the program and tries every bundle, and fails if one does.</summary>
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
        var download = new NamedDownload(DriveContext.Text(arguments, 0));
        yield return Wait.For(context.Stage.Routines.Start(download.Run()));
        if (download.Failure is { } failure)
            throw new DriveException(failure);
        context.Output.WriteLine($"{arguments[0]}: {string.Join(", ", download.Files)}");
    }
}

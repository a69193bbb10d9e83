using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Gallery;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with the album.</summary>
internal static class AlbumCommands
{
    /// <summary>"packs 20": the player has opened that many packs. "packs 100000 count": what that many would bring.</summary>
    public static IEnumerator<Wait?> Packs(DriveContext context, IReadOnlyList<string> arguments)
    {
        var count = DriveContext.Int(arguments, 0, 1);
        if (arguments.Count > 1)
        {
            foreach (var line in PackSurvey.Run(count))
                context.Output.WriteLine(line);
            yield break;
        }

        for (; count > 0; count--)
            GalleryUtils.Lottery();
        yield return Wait.Frame;
    }
}

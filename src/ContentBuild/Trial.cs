using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Bundles;
using Quillo.ContentBuild.Checking;
using Quillo.ContentBuild.Checking.Names;
using Quillo.ContentBuild.Checking.Tables;
using Quillo.ContentBuild.Templates;

namespace Quillo.ContentBuild;

/// <summary>A build for the next start of the game, which nobody has to wait for because of a typo.</summary>
internal static class Trial
{
    private const int Sound = 0;
    private const int Unplayable = 1;
    private const int Faulty = 3;

    private static readonly IReadOnlyList<ICheck> Checks = [new NamesCheck(), new TablesCheck(), new MenusCheck(), new FiguresCheck(), new KitchensCheck()];

    /// <returns>What the program returns: 3 when the game can start, but something should be mended.</returns>
    public static int Run(ContentFolders folders, TextWriter log)
    {
        var builder = new Builder(folders, BuildSteps.All, log);
        if (!builder.Run() && !builder.IsComplete)
            return Unplayable;

        // To pack takes longer.
        var search = Task.Run(() => Checker.Run(Checks, folders, builder.Problems));
        var isPacked = Packer.Run(folders, log);
        search.Wait();
        if (isPacked && builder.Problems.IsEmpty)
            return Sound;
        log.WriteLine("The game starts all the same, with what could be built.");
        return Faulty;
    }
}

using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Bundles;
using Quillo.ContentBuild.Checking;
using Quillo.ContentBuild.Checking.Names;

namespace Quillo.ContentBuild;

/// <summary>A build for the next start of the game, which nobody has to wait for because of a typo.</summary>
internal static class Trial
{
    private const int Sound = 0;
    private const int Unplayable = 1;
    private const int Faulty = 3;

    private static readonly IReadOnlyList<ICheck> Checks = [new NamesCheck(), new MenusCheck()];

    /// <returns>What the program returns: 3 when the game can start, but something should be mended.</returns>
    public static int Run(ContentFolders folders, TextWriter log)
    {
        var builder = new Builder(folders, BuildSteps.All, log);
        var isSound = builder.Run();
        if (!isSound && !builder.IsComplete)
            return Unplayable;

        // To pack takes longer.
        var search = Task.Run(() => Checks.AsParallel().SelectMany(check => check.Run(folders)).ToList());
        isSound &= Packer.Run(folders, log);
        var warnings = new ProblemLog(folders, log);
        foreach (var problem in search.Result)
            warnings.Add(problem);
        if (isSound && warnings.Problems.Count == 0)
            return Sound;
        log.WriteLine("The game starts all the same, with what could be built.");
        return Faulty;
    }
}

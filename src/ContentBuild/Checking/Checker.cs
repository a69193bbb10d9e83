using Quillo.ContentBuild.Checking.Tables;
using Quillo.ContentBuild.Checking.Texts;
using Quillo.ContentBuild.Templates;

namespace Quillo.ContentBuild.Checking;

/// <summary>Runs all checks and prints what they find.</summary>
public static class Checker
{
    private static readonly IReadOnlyList<ICheck> All =
    [
        new LicencesCheck(),
        new TablesCheck(),
        new TextsCheck(),
        new NumbersCheck(),
        new GlyphsCheck(),
        new TemplatesCheck(),
        new PricesCheck(),
        new FiguresCheck(),
        new KitchensCheck(),
        new AudioCheck(),
    ];

    /// <returns>Whether nothing was found.</returns>
    public static bool Run(ContentFolders folders, TextWriter log)
    {
        var problems = new ProblemLog(folders, log);
        foreach (var problem in All.AsParallel().SelectMany(check => check.Run(folders)))
            problems.Add(problem);
        return problems.Problems.Count == 0;
    }
}

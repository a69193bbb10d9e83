using Quillo.ContentBuild.Checking.Names;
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
        new NamesCheck(),
        new TablesCheck(),
        new MenusCheck(),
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
        var found = All.AsParallel().SelectMany(check => check.Run(folders).Select(problem => (Check: check, Problem: problem))).ToLookup(static found => found.Check is NamesCheck, static found => found.Problem);

        // Where a name is wrong, a rule is often broken, too: one sentence about a line is enough.
        var lines = found[true].Select(static problem => (problem.File, problem.Line)).ToHashSet();
        foreach (var problem in found[true].Concat(found[false].Where(problem => !lines.Contains((problem.File, problem.Line)))))
            problems.Add(problem);
        return problems.Problems.Count == 0;
    }
}

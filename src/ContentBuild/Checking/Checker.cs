/*
 * Runs the given checks in parallel and hands their problems to the log, those of NamesCheck
 * first. A check that throws yields a single problem, so the others still finish.
 */
using Quillo.ContentBuild.Checking.Names;
using Quillo.ContentBuild.Checking.Tables;
using Quillo.ContentBuild.Checking.Texts;
using Quillo.ContentBuild.Templates;

namespace Quillo.ContentBuild.Checking;

/// <summary>Runs checks and prints what they find.</summary>
public static class Checker
{
    /// <summary>
    /// These instances run side by side, so whatever checks share has to bear several threads.
    /// </summary>
    public static IReadOnlyList<ICheck> All { get; } =
    [
        new LicencesCheck(),
        new NamesCheck(),
        new TablesCheck(),
        new MenusCheck(),
        new TextsCheck(),
        new UnusedTextsCheck(),
        new NumbersCheck(),
        new GlyphsCheck(),
        new TemplatesCheck(),
        new PricesCheck(),
        new FiguresCheck(),
        new KitchensCheck(),
        new AudioCheck(),
    ];

    /// <param name="checks">What to look for.</param>
    /// <param name="folders">Where the content lies.</param>
    /// <param name="problems">Takes what they find.</param>
    public static void Run(IReadOnlyList<ICheck> checks, ContentFolders folders, ProblemLog problems)
    {
        var found = checks.AsParallel().SelectMany(check => Run(check, folders).Select(problem => (Check: check, Problem: problem))).ToLookup(static found => found.Check is NamesCheck, static found => found.Problem);
        problems.AddNews(found[true]);

        // Tables that are written as one break a rule all together.
        problems.AddNews(found[false].DistinctBy(static problem => (problem.File, problem.Line, problem.Line > 0 ? "" : problem.Reason)));
    }

    private static IEnumerable<Problem> Run(ICheck check, ContentFolders folders)
    {
        try
        {
            // Collected inside the try, since a lazy check would otherwise throw only after it was
            // left.
            return [.. check.Run(folders)];
        }
        catch (Exception failure)
        {
            return [(failure as ContentException)?.Problem ?? new Problem($"{check.GetType().Name} can't go on: {failure}")];
        }
    }
}

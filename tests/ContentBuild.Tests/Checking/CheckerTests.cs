/*
 * Checks that Checker.Run carries on after a check throws: one Check raises an exception, the
 * other returns a problem, and both must reach the same log.
 */
using Quillo.ContentBuild.Checking;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class CheckerTests
{
    /// <summary>The game may still be played, and the others may know why.</summary>
    [Fact]
    public void A_check_that_fails_keeps_no_other_from_telling_what_is_wrong()
    {
        var folders = ContentFolders.Find(AppContext.BaseDirectory);
        using var log = new StringWriter();
        // The failing check stands first; the other way round, "burnt" could be in the log even if
        // the exception ended the run.
        Checker.Run([new Check(static () => throw new InvalidOperationException("no pot")), new Check(static () => [new Problem("burnt")])], folders, new ProblemLog(folders, log));
        Assert.Contains("Check can't go on: System.InvalidOperationException: no pot", log.ToString());
        Assert.Contains("burnt", log.ToString());
    }

    private sealed class Check(Func<IEnumerable<Problem>> run) : ICheck
    {
        public IEnumerable<Problem> Run(ContentFolders folders) => run();
    }
}

/*
 * Puts a single template into a temporary output folder, runs TemplatesCheck over it and compares
 * the problems with what the row expects. xUnit makes a new instance for each row, so every case
 * starts with an empty folder, which Dispose deletes afterwards.
 */
using Quillo.ContentBuild.Checking;

namespace Quillo.ContentBuild.Tests.Checking;

public sealed class TemplatesCheckTests : IDisposable
{
    private readonly DirectoryInfo _output = Directory.CreateTempSubdirectory("templates");

    [Theory]
    [InlineData("""<Object><Image size="4 4" sprite="white"/></Object>""", null)]
    [InlineData("""<Object><Image sprite="NoAtlas/star"/></Object>""", "Missing sprite 'NoAtlas/star'")]
    [InlineData("""<Object><Imge/></Object>""", "no tag or behaviour 'Imge'")]
    [InlineData("""<Object><Image size="wide"/></Object>""", "'wide' is not a number")]
    [InlineData("""<Object><Clips><Clip name="a"><Track of="Star" scale="1"/></Clip></Clips></Object>""", "'Star'")]
    [InlineData("""<Image><Clips><Clip name="a"><Track sprite="NoAtlas/star"/></Clip></Clips></Image>""", "Missing sprite 'NoAtlas/star'")]
    public void Every_template_is_made_once(string template, string? reason)
    {
        var folder = _output.CreateSubdirectory("UI/Common");
        File.WriteAllText(Path.Combine(folder.FullName, "Notice.xml"), template);
        var problems = new TemplatesCheck().Run(ContentFolders.Find(AppContext.BaseDirectory, _output.FullName));
        // A row with a reason must bring exactly one problem: Assert.Single fails on a second one,
        // even if the first holds the expected words.
        if (reason is null)
            Assert.Empty(problems);
        else
            Assert.Contains(reason, Assert.Single(problems).Reason);
    }

    public void Dispose() => _output.Delete(recursive: true);
}

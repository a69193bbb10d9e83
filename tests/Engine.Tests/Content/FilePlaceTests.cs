/*
 * Puts a new file in the place of an old one while a reader holds the old one open, once by each
 * of FilePlace's two ways. The reader must still get the old text, and whoever opens the name
 * afterwards the new.
 */
using Quillo.Engine.Content;

namespace Quillo.Engine.Tests.Content;

public sealed class FilePlaceTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("place").FullName;

    private string Name => Path.Combine(_folder, "a.ab");

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>The second way is that of Windows, which works everywhere.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_reads_the_old_file_goes_on_with_it(bool isFromReader)
    {
        File.WriteAllText(Name, "old");
        File.WriteAllText(Name + ".new", "new");
        // Sharing for deletion is what lets Windows move or replace a file that is open.
        using (var reader = new StreamReader(new FileStream(Name, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete)))
        {
            if (isFromReader)
                FilePlace.TakeFromReader(Name + ".new", Name);
            else
                FilePlace.Take(Name + ".new", Name);
            Assert.Equal("old", reader.ReadToEnd());
        }

        Assert.Equal("new", File.ReadAllText(Name));
        // Neither the ".new" file nor an old one set aside may remain.
        Assert.Equal([Name], Directory.GetFiles(_folder));
    }
}

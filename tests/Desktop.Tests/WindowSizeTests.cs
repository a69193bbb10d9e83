/*
 * Checks that a window's size and maximised state come back as kept, and that a missing or damaged
 * file gives null; xUnit makes a new instance for each case, so each has its own temporary folder.
 */
using System.Numerics;

namespace Quillo.Desktop.Tests;

public sealed class WindowSizeTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("window");

    [Theory]
    [InlineData("")]
    [InlineData("1600x")]
    [InlineData("0x0")]
    public void A_window_is_as_large_as_its_player_has_left_it_unless_the_file_is_damaged(string damaged)
    {
        var size = new WindowSize(_folder.FullName);
        Assert.Null(size.Find());
        foreach (var isMaximised in new[] { false, true })
        {
            size.Keep(new Vector2(1600, 900), isMaximised);
            Assert.Equal((new Vector2(1600, 900), isMaximised), size.Find());
        }

        // Overwrites what Keep wrote, so the name must be the one WindowSize uses.
        File.WriteAllText(Path.Combine(_folder.FullName, "window"), damaged);
        Assert.Null(size.Find());
    }

    public void Dispose() => _folder.Delete(recursive: true);
}

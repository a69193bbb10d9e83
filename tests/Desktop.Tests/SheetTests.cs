using System.Diagnostics;

namespace Quillo.Desktop.Tests;

public sealed class SheetTests
{
    /// <summary>A fresh checkout reads bundles, which keep the names of folders in lower case.</summary>
    [Fact]
    public void Windows_have_the_same_names_in_bundles_as_in_folders()
    {
        var names = NamesOfWindows();
        Assert.Contains("Common/Notice", names);
        Assert.Equal(NamesOfWindows("--content", GameFiles.Find(new LaunchOptions())!.Content), names);
    }

    /// <summary>Whoever asks for a window that does not exist is told all names.</summary>
    private static string NamesOfWindows(params IEnumerable<string> options)
    {
        var folder = Directory.CreateTempSubdirectory("sheet");
        try
        {
            var script = Path.Combine(folder.FullName, "script");
            File.WriteAllText(script, "until Login/PlayButton 100000\nopen nothing");
            string[] arguments = [typeof(LaunchOptions).Assembly.Location, "--headless", "--data", Path.Combine(folder.FullName, "data"), "--drive", script, .. options];
            using var game = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardError = true })!;
            var told = game.StandardError.ReadToEnd();
            game.WaitForExit();
            return told[told.IndexOf("there are ", StringComparison.Ordinal)..].Trim();
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}

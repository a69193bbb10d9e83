using System.Diagnostics;
using Xunit.Abstractions;

namespace Quillo.Desktop.Tests;

/// <summary>Players who tap anything meet no dead end. Buttons that do not answer are listed; "restless" in a script stops at the first one.</summary>
public sealed class RestlessTests(ITestOutputHelper output) : IDisposable
{
    private const int Seconds = 8 * 60;

    /// <summary>From the first start on, with film, stories and guides.</summary>
    private const string Newcomer = """
        until AgreeButton 100000
        tap AgreeButton
        """;

    private const string Home = $"""
        {Newcomer}
        until Login/PlayButton 100000
        guides off
        tap Login/PlayButton
        until UIDecorationMain/PlayButton 100000
        gift
        """;

    /// <summary>Who has come to the second town, and has something to spend.</summary>
    private const string Traveller = $"""
        {Home}
        reach 4061
        set 1001 3000
        set 1002 200
        set 1004 12
        travel 2
        wait 400
        guides on
        """;

    private const string FoodStreet = $"""
        {Home}
        reach 3031
        set 1001 3000
        set 1002 200
        travel street
        wait 400
        guides on
        """;

    private readonly string _folder = Directory.CreateTempSubdirectory("quillo-restless-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public async Task Whoever_taps_anything_is_never_stuck()
    {
        string[] beginnings = [Newcomer, Newcomer, Traveller, FoodStreet];
        var games = await Task.WhenAll(beginnings.Select((beginning, i) => PlayAsync(beginning, seed: i + 1)));
        foreach (var game in games)
            output.WriteLine(game.Report);
        Assert.DoesNotContain(games, static game => game.IsStuck);
    }

    /// <summary>Tells what went wrong, and all that leads there once more.</summary>
    private async Task<(bool IsStuck, string Report)> PlayAsync(string beginning, int seed)
    {
        var data = Directory.CreateDirectory(Path.Combine(_folder, $"{seed}")).FullName;
        var script = Path.Combine(_folder, $"{seed}.txt");
        await File.WriteAllTextAsync(script, $"{beginning}\nrestless {Seconds} {seed} all\nquit");
        var program = typeof(LaunchOptions).Assembly.Location;
        var content = GameFiles.Find(new LaunchOptions())!.Content;
        string[] options = ["--newcomer", "--headless", "--content", content, "--clock", "2026-05-01T09:00:00Z", "--seed", $"{seed}", "--data", data, "--drive", script];
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, .. options]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var mistake = game.StandardError.ReadToEndAsync();
        var report = await game.StandardOutput.ReadToEndAsync() + await mistake;
        await game.WaitForExitAsync();
        var taps = Path.Combine(data, "restless.txt");
        return game.ExitCode == 0 ? (false, report) : (true, $"{report}\n{beginning}\n{(File.Exists(taps) ? await File.ReadAllTextAsync(taps) : "")}");
    }
}

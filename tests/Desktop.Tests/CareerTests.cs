using System.Diagnostics;
using System.Globalization;
using Xunit.Abstractions;

namespace Quillo.Desktop.Tests;

/// <summary>A person's first two weeks with the game. "--career" prints the same table.</summary>
public sealed class CareerTests(ITestOutputHelper output)
{
    private const int Days = 14;

    /// <summary>Of both towns and the Food Street.</summary>
    private const int Rooms = 8;

    /// <summary>On one day, of the same level. Chance may bring one more than players should need.</summary>
    private const int MostTries = 5;

    /// <summary>So many lie about when nothing is worth them.</summary>
    private const int IdleGems = 1000;

    private const int Sittings = 3;

    [Fact]
    public void Two_weeks_can_be_played_without_paying_and_each_day_brings_something_new()
    {
        var program = typeof(LaunchOptions).Assembly.Location;
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, "--career", $"{Days}"]) { RedirectStandardOutput = true })!;
        var table = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        output.WriteLine(table);
        Assert.Equal(0, game.ExitCode);

        var rows = table.Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(static line => !line.Contains('+'))
            .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).ToList();
        double Read(int day, string column) => double.Parse(rows[day][Array.IndexOf(rows[0], column)], CultureInfo.InvariantCulture);
        var days = Enumerable.Range(1, Days).ToList();
        Assert.Equal(Days + 1, rows.Count);
        Assert.True(Read(1, "rooms") >= 1, "The first room takes more than the first day.");
        Assert.DoesNotContain(days, day => Read(day, "worst") > MostTries);
        Assert.DoesNotContain(days.Take(3), day => Read(day, "dull") > 0);
        Assert.DoesNotContain(days, day => Read(day, "dull") == Sittings);
        Assert.DoesNotContain(days, day => Read(day, "gems") > IdleGems);
        Assert.True(Read(Days, "rooms") >= Rooms - 1, "The stars of two weeks do not pay for the rooms.");
        Assert.True(Read(Days, "pages") >= 2, "Hardly a page of the album is full within two weeks.");
    }
}

using System.Diagnostics;
using System.Globalization;
using Xunit.Abstractions;

namespace Quillo.Desktop.Tests;

/// <summary>People's first weeks with the game. "--career" prints the same tables.</summary>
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
        var rows = Play("--career", $"{Days}");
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

    /// <summary>A lost level pays nothing, so whoever loses all that are open is stuck for good.</summary>
    [Fact]
    public void Whoever_needs_two_seconds_for_a_tap_and_is_often_late_reaches_the_second_restaurant_within_a_week()
    {
        var rows = Play("--career", "7", "--hand", "2.2", "--slips", "5", "--seed", "1");
        Assert.NotEqual("1", rows[^1][Array.IndexOf(rows[0], "restaurants")]);
    }

    /// <summary>The head of the table and a row for each day.</summary>
    private List<string[]> Play(params string[] options)
    {
        using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(LaunchOptions).Assembly.Location, .. options]) { RedirectStandardOutput = true })!;
        var table = game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        output.WriteLine(table);
        Assert.Equal(0, game.ExitCode);
        return
        [
            .. table.Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(static line => !line.Contains('+'))
                .Select(static line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)),
        ];
    }
}

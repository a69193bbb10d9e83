using System.Diagnostics;
using System.Globalization;
using Xunit.Abstractions;

namespace Quillo.Desktop.Tests;

/// <summary>A person's first week with the game. "--career" prints the same table.</summary>
public sealed class CareerTests(ITestOutputHelper output)
{
    private const int Days = 7;

    /// <summary>All rooms of the house, without that of the Food Street, which is not always open.</summary>
    private const int OwnRooms = 4;

    [Fact]
    public void A_week_can_be_played_without_paying_and_brings_something_new_each_time()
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
        Assert.DoesNotContain(days, day => Read(day, "tries") > 4);
        Assert.DoesNotContain(days.Take(3), day => Read(day, "dull") > 0);
        Assert.True(Read(Days, "rooms") >= OwnRooms, "The stars of a week do not pay for the house.");
        Assert.True(Read(Days, "pages") >= 1, "No page of the album is full within a week.");
    }
}

/*
 * Checks that EventRecord can go on writing to a file whose last line was cut off.
 */
using Quillo.Services.Records;

namespace Quillo.Game.Tests.Analytics;

public sealed class EventRecordTests : GameTest
{
    [Fact]
    public void A_line_that_a_killed_game_has_left_half_done_spoils_no_other()
    {
        var folder = Directory.CreateTempSubdirectory("record");
        var file = Path.Combine(folder.FullName, EventRecord.FileName);
        // The second line has no line break, so the new event lands at index 2 only if that line
        // is ended first.
        File.WriteAllText(file, "{\"event\":\"whole\"}\n{\"event\":\"ha");
        using (var record = new EventRecord(folder.FullName))
            record.Write("ads", "next");
        Assert.Contains("\"event\":\"next\"", File.ReadAllLines(file)[2], StringComparison.Ordinal);
        folder.Delete(recursive: true);
    }
}

/*
 * Kills a running game at random frames and checks that its save survives. Eight players run side
 * by side, each with its own folder and 25 ends, and each end goes on from what the last one left.
 * Even ends earn gems, odd ones days.
 */
namespace Quillo.Game.Tests.Sdk.Storage;

public sealed class SuddenEndTests
{
    private const int Players = 8;
    private const int EndsPerPlayer = 25;

    [Fact]
    public async Task Nothing_is_lost_that_was_there_one_save_ago() =>
        await Task.WhenAll(Enumerable.Range(0, Players).Select(player => Task.Run(() => PlayOn(new Random(player)))));

    /// <summary>One player whose program is killed again and again, and who always goes on from what is left.</summary>
    private static void PlayOn(Random random)
    {
        var folder = Directory.CreateTempSubdirectory("killed").FullName;
        var before = new KilledGame(folder);
        for (var end = 0; end < EndsPerPlayer; end++)
        {
            var earns = end % 2 == 0 ? KilledGame.Gems : KilledGame.Days;
            var frames = FramesUntilKilled(folder, earns, random.Next(50));

            var now = new KilledGame(folder);
            // Gems must be safe with every reported frame; one more may be saved whose report was
            // cut off. Days are written less often, so up to FramesPerSave - 1 of the reported
            // frames may be missing.
            if (earns == KilledGame.Gems)
                Assert.InRange(now.GemsHeld - before.GemsHeld, frames, frames + 1);
            else
                Assert.InRange(now.DaysCounted - before.DaysCounted, frames + 1 - KilledGame.FramesPerSave, frames + 1);
            Assert.Equal((ulong)(now.GemsHeld + now.DaysCounted), now.Version);
            Assert.Null(now.Notice);
            before = now;
        }

        Directory.Delete(folder, recursive: true);
    }

    private static int FramesUntilKilled(string folder, string earns, int patience)
    {
        using var game = KilledGame.Start(folder, earns);
        var report = game.StandardOutput.BaseStream;
        var frames = 0;
        // Each byte stands for one frame. Reading goes on after the kill until the stream ends, so
        // frames still in the pipe are counted too.
        while (report.ReadByte() >= 0)
        {
            if (frames++ == patience)
                game.Kill();
        }

        game.WaitForExit();
        return frames;
    }
}

/*
 * Checks that only one game at a time holds a data folder, how a second one reaches or follows it,
 * and that a log which can not be written does no harm. Each test has a temporary folder of its
 * own.
 */
namespace Quillo.Desktop.Tests;

public sealed class DataFolderTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("data");

    public void Dispose() => _folder.Delete(recursive: true);

    [Fact]
    public async Task A_second_game_calls_the_window_of_the_first()
    {
        using var first = DataFolderLock.Take(_folder.FullName);
        Assert.NotNull(first);
        Assert.Null(DataFolderLock.Take(_folder.FullName));

        var calls = new List<string>();
        using var end = new CancellationTokenSource();
        // This runs beside the test until it is cancelled, and is awaited below so that a failure
        // in it is not lost.
        var answering = WindowCall.AnswerAsync(_folder.FullName, calls.Add, end.Token);
        await CallUntilHeard("");
        await CallUntilHeard("quillo:?route=coupon");
        // Distinct is needed because a call may be heard although its caller has given up, and is
        // then made again.
        Assert.Equal(["", "quillo:?route=coupon"], calls.Distinct());
        await end.CancelAsync();
        await answering;

        // Giving the lock back early lets the next Take succeed. The using disposes it once more
        // at the end.
        first.Dispose();
        using var next = DataFolderLock.Take(_folder.FullName);
        Assert.NotNull(next);
    }

    /// <summary>Its window is gone already, but it still sends what was played.</summary>
    [Fact]
    public async Task A_game_that_is_started_while_the_last_one_ends_goes_on_in_its_place()
    {
        var ending = DataFolderLock.Take(_folder.FullName)!;

        // Its patience must not run out while other tests keep this one waiting.
        var next = Task.Run(() => OtherGame.Call(LaunchOptions.Parse(["--data", _folder.FullName]), static () => { }));
        // As long as the folder is held, the second game must go on waiting.
        Thread.Sleep(TimeSpan.FromMilliseconds(500));
        Assert.False(next.IsCompleted);
        ending.Dispose();
        using var folder = await next;
        Assert.NotNull(folder);
    }

    /// <summary>The caller's patience is short, and a busy machine may need more.</summary>
    private async Task CallUntilHeard(string link)
    {
        const int Tries = 50;
        for (var tries = 1; !await WindowCall.MakeAsync(_folder.FullName, link); tries++)
            Assert.True(tries < Tries, "Nobody answers.");
    }

    [Fact]
    public void A_full_disk_costs_the_log_and_not_the_game()
    {
        const string FullDisk = "/dev/full";
        // Without this device there is nothing to check, and the test passes.
        if (!File.Exists(FullDisk))
            return;
        // Every write to this device fails for want of space. Nothing is asserted: the test passes
        // if neither writing nor closing the log throws.
        File.CreateSymbolicLink(Path.Combine(_folder.FullName, "engine.log"), FullDisk);
        using var log = new LogFile(_folder.FullName);
        log.Write("lost");
        log.Write("lost as well");
    }
}

/*
 * Checks what AppVersionCheck reports for the server's answers and when it waits for them.
 * GameServer hands out a task that the test completes itself, so an answer can come late, fail or
 * stay away. Reports are collected in _reports.
 */
using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Tests.Sdk.Assets;

public sealed class AppVersionCheckTests : GameTest
{
    private readonly List<AppUpdateResult> _reports = [];

    /// <summary>
    /// The program has version 7. A lower or equal number means newest, even with force set, and a
    /// higher one is suggested or forced. Force may also be JSON inside a string, and an answer
    /// without a number or no JSON at all lets the player in.
    /// </summary>
    [Theory]
    [InlineData("""{"google": 7}""", AppUpdateResult.Newest)]
    [InlineData("""{"google": 6, "force": {"google": true}}""", AppUpdateResult.Newest)]
    [InlineData("""{"google": 8}""", AppUpdateResult.Suggested)]
    [InlineData("""{"google": 8, "force": {"google": false}}""", AppUpdateResult.Suggested)]
    [InlineData("""{"google": 8, "force": {"google": true}}""", AppUpdateResult.Force)]
    [InlineData("""{"google": 8, "force": "{\"google\": true}"}""", AppUpdateResult.Force)]
    [InlineData("{}", AppUpdateResult.Newest)]
    [InlineData("<html>", AppUpdateResult.Newest)]
    public void The_server_says_whether_this_program_may_be_played(string answer, AppUpdateResult result)
    {
        var server = new GameServer();
        var check = new AppVersionCheck(7, server);
        check.CheckAppVersion(_reports.Add);
        server.Answer.SetResult(answer);
        Host.Run(3);
        // The second check reports from the answer already received: two reports, but one
        // question.
        check.CheckAppVersion(_reports.Add);
        Assert.Equal([result, result], _reports);
        Assert.Equal(1, server.Questions);
    }

    [Fact]
    public void Only_after_a_forced_update_the_next_start_waits_for_the_server()
    {
        var server = new GameServer();
        // Nothing was forced before, so this start reports Newest without an answer. The forced
        // answer arrives afterwards and adds no report.
        new AppVersionCheck(7, server).CheckAppVersion(_reports.Add, waitWhenForced: 5);
        Host.Run(3);
        Assert.Equal([AppUpdateResult.Newest], _reports);
        server.Answer.SetResult("""{"google": 8, "force": {"google": true}}""");
        Host.Run(3);

        // A new server and a new check stand for the next start, so the forced update must be
        // remembered outside both objects. Now no report comes while the answer is open, and once
        // the request has failed the player is let in.
        server = new GameServer();
        new AppVersionCheck(7, server).CheckAppVersion(_reports.Add);
        Host.Run(60 * 4);
        Assert.Single(_reports);
        server.Answer.SetException(new IOException("gone"));
        Host.Run(60 * 4);
        Assert.Equal([AppUpdateResult.Newest, AppUpdateResult.Newest], _reports);
    }

    private sealed class GameServer : IClientConfigSource
    {
        public TaskCompletionSource<string> Answer { get; } = new();

        public int Questions { get; private set; }

        public Task<string> GetAsync(string route)
        {
            Questions++;
            return Answer.Task;
        }
    }
}

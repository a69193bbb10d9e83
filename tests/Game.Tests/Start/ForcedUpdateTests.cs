/*
 * Starts the game as version 1 against a config source that demands 8, and taps the button of the
 * update notice three times to see that the notice returns.
 */
using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Tests.Start;

/// <summary>The server takes no program as old as this one.</summary>
public sealed class ForcedUpdateTests : WholeGameTest
{
    protected override void AddServices() => Stage.Services.Set(new AppVersionCheck(versionCode: 1, new StrictServer()));

    [Fact]
    public void Whoever_comes_back_from_the_page_of_the_new_program_can_go_there_again()
    {
        for (var visit = 0; visit < 3; visit++)
            Play("until Notice/notice/ButtonObject/RetryButton\nwait 30\ntap notice/ButtonObject/RetryButton\nwait 30");
        // After the last visit the login screen must still be out of reach.
        Play("gone Login\nuntil Notice/notice");
    }

    private sealed class StrictServer : IClientConfigSource
    {
        /// <summary>
        /// Every route gets the same answer.
        /// </summary>
        public Task<string> GetAsync(string route) => Task.FromResult("""{"google": 8, "force": {"google": true}}""");
    }
}

/*
 * Shows that LogEnable silences Log and LogWarning but not LogError, which leaves a text without
 * arguments as it is and, when placeholders and arguments do not match, appends the arguments
 * instead of throwing.
 */
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Tests.Sdk.Core;

public sealed class DebugUtilTests : GameTest
{
    [Fact]
    public void Errors_are_written_in_every_build_whatever_the_switch_says()
    {
        ExpectsProblems = true;
        Log.Clear();
        DebugUtil.LogEnable = false;
        DebugUtil.Log("progress");
        DebugUtil.LogWarning("{0} is slow", "something");
        DebugUtil.LogError("{0} of {1} failed", 1, 2.5);
        DebugUtil.LogError("{\"answer\":1}");
        DebugUtil.LogError("{0} of {1} failed", 1);
        Assert.Equal(["1 of 2.5 failed", "{\"answer\":1}", "{0} of {1} failed (1)"], Log.Select(static entry => entry.Text));
    }
}

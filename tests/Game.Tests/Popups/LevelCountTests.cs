/*
 * Checks that finished levels are reported with the total and the count of this run, and that the
 * total is kept.
 */
using Quillo.Game.Popups;

namespace Quillo.Game.Tests.Popups;

public sealed class LevelCountTests : GameTest
{
    [Fact]
    public void The_prompts_at_home_hear_of_every_finished_level()
    {
        var levels = new ColorUserInfoManager();
        var told = new List<(int Total, int ThisRun)>();
        levels.OnLevelAdded += (total, thisRun) => told.Add((total, thisRun));
        Assert.Equal(1, levels.GetLevel());

        levels.AddLevel(1);
        levels.SetLevel(10);
        levels.AddLevel(2);

        // SetLevel reports nothing and leaves the run alone: 10 + 2 = 12 in total, 1 + 2 = 3 in
        // this run.
        Assert.Equal([(2, 1), (12, 3)], told);
        Assert.Equal(12, new ColorUserInfoManager().GetLevel());
    }
}

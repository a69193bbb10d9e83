/*
 * Lets the robot play levels whose guests are kept patient by treats, and checks that the evening
 * still ends, seen by the game pausing within 300 seconds. If it does not, the message tells how
 * many guests still sit there.
 */
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Tests.Level;

public sealed class RobotTests : PlayedLevelTest
{
    /// <summary>Only combos count, and nobody ever becomes impatient.</summary>
    [Theory]
    [InlineData(1062)]
    [InlineData(1092)]
    public void The_automatic_player_goes_on_when_all_guests_have_cake(int level)
    {
        Play($"reach {level}\nset 1003 20");
        Enter(level);
        GiveBoost(BoostTypeEnum.E_BigFood, 500);
        Play("robot on");
        for (var second = 0; second < 300 && !Game.IsPause; second++)
        {
            // One use a second makes 300 at most, so the 500 given outlast the loop.
            GameHelper.UseBoost(BoostTypeEnum.E_BigFood);
            Wait(1);
        }

        Assert.True(Game.IsPause, $"{Seated.Count} guests wait for ever.");
    }

    /// <summary>The last guest alone can't complete a combo, and each cupcake lets them wait on.</summary>
    [Fact]
    public void The_automatic_player_keeps_no_last_guest_for_a_combo()
    {
        Play("reach 2032\nset 1003 20");
        Enter(2032);
        GiveBoost(BoostTypeEnum.E_SmallFood, 500);
        Play("robot on");
        // The test uses no treat itself here and only lets time pass.
        for (var second = 0; second < 300 && !Game.IsPause; second++)
            Wait(1);

        Assert.True(Game.IsPause, $"{Seated.Count} guests wait for ever.");
    }
}

using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.UI;

namespace Quillo.Game.Tests.World;

public sealed class LevelRoadTests : WholeGameTest
{
    private static int Level => Main.Game.GetTinyGame().LvCollection!.LevelId;

    [Fact]
    public void A_script_plays_levels_from_wherever_the_game_is()
    {
        Play("""
            until Login/PlayButton
            level 1011
            level 1021
            wait 120
            until GameUI
            """);
        Assert.Equal(1021, Level);
        Play("gone Login");
    }

    [Fact]
    public void Behind_the_last_level_the_player_is_told_so()
    {
        Play("until Login/PlayButton\nlevel 1011\nuntil GameUI");
        var levels = Manager<MapConfigManager>.Instance.MapConfigDict.Values.SelectMany(static map => map.CopyConfigs).ToArray();
        foreach (var level in levels)
            CommonUtils.LevelPassed(level.LevelId);
        var last = levels.Max(static level => level.LevelId);
        Play($"""
            level {last}
            until GameUI
            wait 60
            end won
            until LevelResult/Buttons/NextButton
            wait 60
            tap LevelResult/Buttons/NextButton
            until notice/Text/Text
            """);
        Assert.Equal(last, Level);
    }
}

using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.World;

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
        Play("until Login/PlayButton\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton");
        var last = Manager<MapConfigManager>.Instance.MapConfigDict.Values.SelectMany(static map => map.CopyConfigs).Max(static level => level.LevelId);
        Play($"""
            reach {last}
            level {last}
            until GameUI
            wait 60
            end won
            until LevelResult/Buttons/NextButton
            wait 60
            """);

        // Without it, some level always pays once more.
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ReunlockLevelIds.Clear();
        Manager<ClientMgr>.Instance.WorldModel!.UpdateFromStorage();
        Play("tap LevelResult/Buttons/NextButton\nuntil notice/Text/Text");
        Assert.Equal(last, Level);
    }
}

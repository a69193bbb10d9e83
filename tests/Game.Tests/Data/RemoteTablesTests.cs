/*
 * Checks how tables from a remote folder take the place of the packaged ones, and when they are
 * turned down. Each test has its own temporary folder, which LocalRemoteConfig reads, and packaged
 * texts in Assets. A test writes a remote file, calls InitConfigs on the manager concerned and
 * looks at the values and the log. The last step matters as much as the first, since a table that
 * is refused must leave the packaged one in use.
 */
using Quillo.Engine.Tests;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Remote;
using Quillo.Game.Data.Worlds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Data;

public sealed class RemoteTablesTests : StageTest
{
    private const string Packaged = """{"worlds":[{"WorldId":1,"WorldName":"packaged"}],"world1":[{"MapId":1,"CoinGemExchangeRate":1}]}""";

    private readonly DirectoryInfo _remote = Directory.CreateTempSubdirectory("remote");

    public RemoteTablesTests()
    {
        Assets["Configs/Cooking/WorldConfig/world.json"] = Packaged;
        Stage.Services.Set<IRemoteConfig>(new LocalRemoteConfig(_remote.FullName));
    }

    /// <summary>
    /// An empty text and the word null count as no table at all and pass in silence. A text cut
    /// short, a world with id 3 in first place, and a missing name are refused with a message; in
    /// all five rows the packaged name stays.
    /// </summary>
    [Theory]
    [InlineData("""{"worlds":[{"WorldId":1,"WorldName":"remote"}],"world1":[{"MapId":1,"CoinGemExchangeRate":1}]}""", "remote", null)]
    [InlineData("", "packaged", null)]
    [InlineData("""{"worlds":[{"WorldId":1,"WorldName":"remote"}""", "packaged", "The remote table 'world' is not used")]
    [InlineData("""{"worlds":[{"WorldId":3,"WorldName":"remote"}],"world1":[{"MapId":1,"CoinGemExchangeRate":1}]}""", "packaged", "the id must be 1")]
    [InlineData("""{"worlds":[{"WorldId":1,"WorldName":null}],"world1":[]}""", "packaged", "The remote table 'world' is not used")]
    [InlineData("null", "packaged", null)]
    public void A_remote_table_replaces_the_packaged_one_only_when_it_is_sound(string text, string expected, string? complaint)
    {
        File.WriteAllText(Path.Combine(_remote.FullName, "world.json"), text);
        // Set before loading, since a refused table writes to the log.
        ExpectsProblems = complaint is not null;
        var worlds = Manager<WorldConfigManager>.Instance;

        worlds.InitConfigs();

        Assert.Equal(expected, worlds.GetWorldConfig(1)!.WorldName);
        // Assert.Single also makes sure that one bad table is reported once and not for each of
        // its rows.
        if (complaint is not null)
            Assert.Contains(complaint, Assert.Single(Log).Text);
    }

    [Fact]
    public void Remote_tables_may_let_other_windows_stay_open_together()
    {
        Assets[ConflictDialogManager.Path + ".json"] = """{"order":[]}""";
        File.WriteAllText(Path.Combine(_remote.FullName, "conflict.json"), """{"order":[{"DialogName":"Common/Set","Friends":["Common/Help"]}]}""");
        var windows = Manager<ConflictDialogManager>.Instance;

        windows.InitConfigs();

        // Friends are given for Common/Set alone, so Common/Mail must not get them as well.
        Assert.Contains("Common/Help", windows.GetFrinends("Common/Set"));
        Assert.DoesNotContain("Common/Help", windows.GetFrinends("Common/Mail"));
    }

    [Fact]
    public async Task Tables_are_read_again_once_when_their_remote_text_has_changed()
    {
        var configs = Manager<ChangeableConfig>.Instance;
        Manager<WorldConfigManager>.Instance.InitConfigs();
        // The first fetch happens while the folder is empty and fixes the state that later texts
        // are compared with; it is no change in itself.
        await configs.FetchDataAsync();
        Host.Step();
        Assert.False(configs.TakeChange());

        // The text equals the packaged one, but there was no remote text before, so it still
        // counts as a change. TakeChange reports it once and then starts afresh.
        File.WriteAllText(Path.Combine(_remote.FullName, "world.json"), Packaged);
        Assert.True(configs.TakeChange());
        Assert.False(configs.TakeChange());
    }

    [Fact]
    public void Without_a_packaged_table_there_is_nothing_to_replace()
    {
        File.WriteAllText(Path.Combine(_remote.FullName, "game.json"), """{"global":[{}]}""");
        // The remote file is there, but with no packaged game table loading stops with an error
        // and the lists stay empty.
        ExpectsProblems = true;
        var game = Manager<GameConfigManager>.Instance;

        game.InitConfigs();

        Assert.Equal("Load game config error!", Assert.Single(Log).Text);
        Assert.Empty(game.BoostConfigs);
    }
}

/*
 * Checks which players DynamicLevelModel puts into a group and which level table that group then
 * gets. The constructor supplies the packaged tables before the model is first used, and the tests
 * write the player's data straight into the saves. RefreshLevelPredictUserGroup decides on the
 * group, and GetDynamicCopyConfig looks up a level for the saved one, in the server's tables first
 * and then in the packaged ones.
 */
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Tests.Data;

public sealed class DynamicLevelTests : GameTest
{
    /// <summary>
    /// Groups 2 and 3 name the same level table, but only 2 is enabled, so the switch alone makes
    /// the difference between them.
    /// </summary>
    private const string Tables = """
        {
          "common": [
            {"UserGroup": 2, "LevelConfigGroup": "levelspecial2", "IsEnable": 1},
            {"UserGroup": 3, "LevelConfigGroup": "levelspecial2", "IsEnable": 0}],
          "country": [{"Code": "JP"}],
          "day": [{"Code": "fr", "GroupDefinitionDay": 0.5}],
          "levelspecial2": [{"LevelId": 1012, "LvName": "packaged"}, {"LevelId": 1021, "LvName": "packaged"}]
        }
        """;

    public DynamicLevelTests() => Assets["Configs/Cooking/CommonConfig/dynamiclevel.json"] = Tables;

    private static DynamicLevelModel Model => Manager<DynamicLevelModel>.Instance;

    /// <summary>
    /// Without a day row, 71 hours are too few and 73 enough, which fits three days; for fr 0.5
    /// days are 12 hours, so 13 will do. Marketing's decision skips the wait, while money spent or
    /// a listed country keeps the player at 0. The codes match whatever their case.
    /// </summary>
    [Theory]
    [InlineData("DE", 71, false, 0, 4, 0)]
    [InlineData("DE", 73, false, 0, 4, 4)]
    [InlineData("FR", 13, false, 0, 4, 4)]
    [InlineData("DE", 1, true, 0, 4, 4)]
    [InlineData("DE", 99, false, 500, 4, 0)]
    [InlineData("jp", 99, false, 0, 4, 0)]
    public void Only_players_who_have_never_paid_join_a_group_after_some_days(
        string country, int hours, bool isDecidedByMarketing, ulong cents, int group, int expected)
    {
        var player = Save<StorageCommon>();
        player.Country = country;
        // One hour is 3,600,000 ms, so the install time lies that many hours before the stage's
        // clock.
        player.InstalledAt = (ulong)(Stage.Time.UtcMilliseconds - hours * 3_600_000L);
        player.AdsUserGroupMarketingOverride = isDecidedByMarketing;
        player.RevenueUSDCents = cents;

        Model.RefreshLevelPredictUserGroup(group);

        Assert.Equal(expected, Model.GetLevelPredictUserGroup());
    }

    [Fact]
    public void A_group_only_rises()
    {
        Save<StorageCook>().LevelPredictUserGroup = 3;

        Model.RefreshLevelPredictUserGroup(2);
        Assert.Equal(3, Model.GetLevelPredictUserGroup());

        Model.RefreshLevelPredictUserGroup(4);
        Assert.Equal(4, Model.GetLevelPredictUserGroup());
    }

    [Fact]
    public void The_servers_levels_come_before_those_of_the_game_and_broken_ones_change_nothing()
    {
        Save<StorageCook>().LevelPredictUserGroup = 2;
        Assert.Equal("packaged", Model.GetDynamicCopyConfig(1012)!.LvName);

        // Level 1021 becomes 1022 in the server's tables, so 1012 is in both sets, 1021 only in
        // the packaged one and 1022 only in the remote one.
        Model.ReceiveClientConfig(
            $$"""{"dynamiclevel": {{Tables.Replace("packaged", "remote").Replace("1021", "1022")}}}""", group: 0);
        ExpectsProblems = true;
        Model.ReceiveClientConfig("""{"dynamiclevel": {"common": 5}}""", group: 0);
        Model.ReceiveClientConfig("nonsense", group: 0);

        // Neither broken text has removed the good remote tables, and 1021 still falls back to the
        // packaged one. Level 1031 is in neither and gives null.
        Assert.Equal(
            ["remote", "packaged", "remote", null],
            new[] { 1012, 1021, 1022, 1031 }.Select(level => Model.GetDynamicCopyConfig(level)?.LvName));

        Save<StorageCook>().LevelPredictUserGroup = 3;
        Assert.Null(Model.GetDynamicCopyConfig(1012));
    }
}

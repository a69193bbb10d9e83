using System.Text.Json;
using Quillo.Game.Data.ConfigHub;

namespace Quillo.Game.Tests.Data;

public sealed class ConfigHubTests : GameTest, IConfigHubSource
{
    private readonly List<string> _requests = [];
    private Action<ConfigHubData> _answer = _ => { };

    public ConfigHubTests() => Stage.Services.Set<IConfigHubSource>(this);

    private static ConfigHubManager Hub => Manager<ConfigHubManager>.Instance;

    [Fact]
    public void Only_newer_configurations_reach_a_module_and_they_outlast_the_run()
    {
        Assert.Empty(Hub.GetStatusInfo());
        var module = new Module();
        module.Init();
        Hub.AutoSync = true;
        Hub.OnLoginSuccess();

        Answer(version: 4, group: 1, "too old");
        Assert.Null(module.Json);
        Answer(version: 7, group: 1, "first");
        Answer(version: 7, group: 1, "second");
        Answer(version: 6, group: 1, "older");
        Assert.Equal("second", module.Json);
        Assert.Equal("1", Hub.GetStatusInfo()["module"]);

        Stage.Services.Set(new ConfigHubManager());
        var later = new Module();
        later.Init();
        Hub.LoadConfig("module");
        Assert.Equal("second", later.Json);
    }

    [Fact]
    public void A_player_stays_with_a_group_until_its_time_is_over()
    {
        Stage.Time.StartWallClockAt(DateTimeOffset.UnixEpoch.AddYears(50));
        var module = new Module();
        module.Init();
        Hub.Init();
        Answer(version: 7, group: 1, "one");
        module.Stay(CacheOperate.UseCache, 60_000);
        Answer(version: 7, group: 2, "two");

        Assert.Equal(("one", true), (module.Json, module.IsGroupIdChanged()));

        Stage.Time.Shift = TimeSpan.FromMinutes(2);
        Assert.Null(module.Pinned);
        Hub.LoadConfig("module");
        Assert.Equal("two", module.Json);

        module.Stay(CacheOperate.UpdateCache, -1);
        Stage.Time.Shift = TimeSpan.FromDays(900);
        Assert.Equal(2, module.Pinned!.UserGroup);
        Assert.Equal(["module"], _requests);
    }

    void IConfigHubSource.Request(
        IReadOnlyCollection<string> guids, IReadOnlyDictionary<string, int> groups, Action<ConfigHubData> onAnswer)
    {
        _requests.AddRange(guids);
        _answer = onAnswer;
    }

    private void Answer(int version, int group, string json) => _answer(new ConfigHubData(
        new Dictionary<string, MetaData> { ["module"] = new(version, version, group) },
        new Dictionary<string, string> { ["module"] = json }));

    private sealed class Module : ConfigManagerBase
    {
        public string? Json { get; private set; }

        public override string Guid => "module";

        public override int VersionMin => 5;

        public override IReadOnlyList<string> SubModules => [];

        public override bool CheckTable(JsonElement table) => true;

        public override IReadOnlyList<T> GetConfig<T>(CacheOperate operation = CacheOperate.None, long duration = 0) => [];

        public override bool HasGroup(int groupId) => false;

        public override void InitConfig(MetaData? metaData, string? json) => (MetaData, Json) = (metaData, json);

        public void Stay(CacheOperate operation, long duration) => ProcessCache(operation, duration);
    }
}

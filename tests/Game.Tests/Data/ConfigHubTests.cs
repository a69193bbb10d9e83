/*
 * Checks how ConfigHubManager hands configurations to a module, keeps them on the device and holds
 * a player to a group for a time. The test class is itself the source: Request stores the
 * manager's callback, and Answer calls it with a version, a group and a json text. The nested
 * Module records what it is given, so a test reads the outcome from its Json. A module has to be
 * initialised, and a request made, before an answer can reach it.
 */
using System.Text.Json;
using Quillo.Game.Data.ConfigHub;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Tests.Data;

public sealed class ConfigHubTests : GameTest, IConfigHubSource
{
    private readonly List<string> _requests = [];
    /// <summary>
    /// Holds the callback of the latest request; before the first one an answer goes nowhere.
    /// </summary>
    private Action<ConfigHubData> _answer = _ => { };

    public ConfigHubTests() => Stage.Services.Set<IConfigHubSource>(this);

    /// <summary>
    /// Looked up anew each time, so after a new manager has been set the tests talk to that one.
    /// </summary>
    private static ConfigHubManager Hub => Manager<ConfigHubManager>.Instance;

    [Fact]
    public void Only_newer_configurations_reach_a_module_and_they_outlast_the_run()
    {
        Assert.Empty(Hub.GetStatusInfo());
        var module = new Module();
        module.Init();
        Hub.AutoSync = true;
        Hub.OnLoginSuccess();

        // Version 4 is above VersionMinIOS, 3, but below VersionMinAndroid, 5; as it is turned
        // down, the Android minimum is the one that counts here.
        Answer(version: 4, group: 1, "too old");
        Assert.Null(module.Json);
        Answer(version: 7, group: 1, "first");
        // An equal version replaces the earlier one, while the older 6 below does not.
        Answer(version: 7, group: 1, "second");
        Answer(version: 6, group: 1, "older");
        Assert.Equal("second", module.Json);
        Assert.Equal("1", Hub.GetStatusInfo()["module"]);

        // A new manager and a new module know nothing of the answers above, so "second" can only
        // come from what was saved.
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
        // The duration is in milliseconds: the player is held to group 1 for one minute.
        module.Stay(CacheOperate.UseCache, 60_000);
        Answer(version: 7, group: 2, "two");

        // Group 2 has arrived but is held back: the module keeps "one" and only reports that the
        // group has changed.
        Assert.Equal(("one", true), (module.Json, module.IsGroupIdChanged()));

        // Two minutes are more than the 60,000 ms, so the hold is over and LoadConfig hands out
        // the answer stored meanwhile, without a new request.
        Stage.Time.Shift = TimeSpan.FromMinutes(2);
        Assert.Null(module.GetMetaDataCached());
        Hub.LoadConfig("module");
        Assert.Equal("two", module.Json);

        // A duration of -1 has no end: the group still holds after 900 days.
        module.Stay(CacheOperate.UpdateCache, -1);
        Stage.Time.Shift = TimeSpan.FromDays(900);
        Assert.Equal(2, module.GetCacheGroupId());
        Assert.Equal(["module"], _requests);
    }

    [Fact]
    public void Developers_see_what_is_kept_and_let_go_of_it()
    {
        Stage.Time.StartWallClockAt(DateTimeOffset.UnixEpoch.AddYears(50));
        var module = new Module();
        module.Init();
        Assert.Equal(("ok", "[module] - null"), (Hub.DebugCacheGetRemote(), Hub.DebugCacheL1Get(0)));
        Answer(version: 7, group: 2, new string('x', 300));
        // The saved text files each configuration under its group id, with the metadata beside the
        // json.
        Assert.StartsWith(
            """{"Guid":"module","GroupIdSpecified":2,"Groups":{"2":{"MetaData":{"VersionIOS":7,"VersionAndroid":7,"GroupId":2},"JsonData":"x""",
            Utils.ReadFromLocal("ConfigHub_module"),
            StringComparison.Ordinal);
        module.Stay(CacheOperate.UseCache, 60_000);
        Stage.Time.Shift = TimeSpan.FromSeconds(20);

        Assert.Equal("Modules:\n0 - [module]:(ios<7> android<7> group<2>)\n", Hub.DebugGroupList());
        // There is only module 0, so index 1 gives the list of modules instead of a single text.
        Assert.Equal("Modules:\n0 - [module]:cached\n", Hub.DebugCacheL1Get(1));
        Assert.StartsWith("[module]\n(ios<7> android<7> group<2>) json:\nxxx", Hub.DebugCacheL1Get(0), StringComparison.Ordinal);
        // The json alone has 300 letters, so a total of 203 shows that the output is cut short.
        Assert.Equal(203, Hub.DebugCacheL1Get(0).Length);
        Assert.Equal("[module - version<i(7)/a(7)> group<current(2)/remote(2)/cache(2)>]", module.GetModuleString());
        // After 20 of the 60 seconds the value is 20,000 - 60,000 = -40,000; it is negative while
        // the hold lasts.
        Assert.Equal("cache:[module - version<i(7)/a(7)> group<current(2)/remote(2)/cache(2)> left<-40000>]", Hub.DebugCacheL2Get(0));

        // The index -1 clears the holds of all modules, so the call for module 0 that follows
        // finds none.
        Assert.Equal("remove cacheL2:[module] - from debug\n", Hub.DebugCacheL2Clear(-1));
        Assert.Equal(("the cacheL2 of module is not exist", "cache:[null]"), (Hub.DebugCacheL2Clear(0), Hub.DebugCacheL2Get(0)));
        // Index 0 clears one module, and 7, which fits no module, clears all of them.
        Assert.Equal(("[module] cleared!", "L1 all cleared"), (Hub.DebugCacheL1Clear(0), Hub.DebugCacheL1Clear(7)));
        Assert.Equal("Modules:\n0 - [module]:null\n", Hub.DebugCacheL1List());
        Assert.Equal("Modules:\n0 - [module]\n", Hub.DebugCacheL2Get(9));
    }

    /// <summary>
    /// Answers nothing by itself; the test decides later, through Answer, when and with what.
    /// </summary>
    void IConfigHubSource.Request(
        IReadOnlyCollection<string> guids, IReadOnlyDictionary<string, int> groups, Action<ConfigHubData> onAnswer)
    {
        _requests.AddRange(guids);
        _answer = onAnswer;
    }

    /// <summary>
    /// Gives both platforms the same version, so only the minimum versions of Module differ between
    /// them.
    /// </summary>
    private void Answer(int version, int group, string json) => _answer(new ConfigHubData(
        new Dictionary<string, MetaData> { ["module"] = new(version, version, group) },
        new Dictionary<string, string> { ["module"] = json }));

    private sealed class Module : ConfigManagerBase
    {
        public string? Json { get; private set; }

        public override string Guid => "module";

        public override int VersionMinIOS => 3;

        public override int VersionMinAndroid => 5;

        public override IReadOnlyList<string> SubModules => [];

        public override bool CheckTable(JsonElement table) => true;

        public override IReadOnlyList<T> GetConfig<T>(CacheOperate operation = CacheOperate.None, long duration = 0) => [];

        public override bool HasGroup(int groupId) => false;

        /// <summary>
        /// Keeps whatever comes, null included, without reading the json.
        /// </summary>
        public override void InitConfig(MetaData? metaData, string? json) => (MetaData, Json) = (metaData, json);

        /// <summary>
        /// Opens the inherited ProcessCache to the tests, which use it to begin a hold.
        /// </summary>
        public void Stay(CacheOperate operation, long duration) => ProcessCache(operation, duration);
    }
}

/*
 * Checks services that a phone offers and a desktop machine lacks or replaces: tracking consent, a
 * switch fetched from a server, player tests, ad floors, the choice of the next ad, and sharing
 * with friends. The tests reach the managers through Manager<T>.Instance and compare their answers
 * or what they left in the preferences. Those that need files or local services share one
 * temporary folder, which is deleted after the test.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Net.Players;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Consent;
using Quillo.Server;
using Quillo.Services;

namespace Quillo.Game.Tests.Sdk.Plugins;

/// <summary>What a phone would do more with than this machine does.</summary>
public sealed class PhoneServiceTests : GameTest, IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("services").FullName;

    /// <summary>
    /// An explicit implementation cannot be called by its plain name, so Dispose() below is the one
    /// of the base class and not a recursion. It runs first, while the folder still exists.
    /// </summary>
    void IDisposable.Dispose()
    {
        Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Nobody_is_asked_whether_they_may_be_followed()
    {
        var tracking = Manager<IOSATTManager>.Instance;
        tracking.AutoTracking();
        Assert.Equal(NeedTrackingType.NULL, tracking.GetNeedTrackingAuthorizationType());
        tracking.SetForbidAutoModeState(true);
        tracking.OnATTRefused("");
        var preferences = Manager<PreferenceStore>.Instance;
        Assert.Equal((1, "1"), (preferences.GetInt("ATTFORBIDKeyVersion2"), preferences.GetString("ATTREQUESTALREADY")));
    }

    [Fact]
    public async Task The_makers_switch_is_kept_when_there_is_one()
    {
        // Disposed at the end of the method, and so before the folder it serves is deleted.
        await using var server = new LocalServer(_folder);
        await server.StartAsync();
        Stage.Services.Set(new ConfigurationController { Beta = new ServerSettings(ResServerURL: server.Address) });
        var file = Path.Combine(_folder, "att.version");
        File.WriteAllText(file, "on");
        Fetch();
        File.WriteAllText(file, "");
        Fetch();
        File.Delete(file);
        Fetch();

        ExpectsProblems = true;
        // Of the three fetches the first stores "on". The empty file and the missing one account
        // for the two problems, and neither overwrites the stored value.
        Assert.Equal(("on", 2), (Manager<PreferenceStore>.Instance.GetString("ATTSTATEVALUE"), Stage.Log.Problems));

        void Fetch()
        {
            var fetch = Manager<IOSATTManager>.Instance.RequestATTState();
            Host.Await(() => fetch.IsDone);
        }
    }

    [Fact]
    public void A_test_among_players_is_read_as_it_was_kept()
    {
        // GetConfig looks up its name behind the prefix ABTEST_. Spaces and the line break come
        // back untrimmed, case matters, and an unknown name gives an empty text instead of null.
        Utils.SaveToLocal("ABTEST_Soup", " hot\n");
        var tests = Manager<ABTestManager>.Instance;
        Assert.Equal((" hot\n", "", ""), (tests.GetConfig("Soup"), tests.GetConfig("soup"), tests.GetConfig("")));
    }

    [Fact]
    public void A_placement_without_a_name_earns_nothing()
    {
        var floors = Manager<AdsPlacementEcpmMap>.Instance;
        floors.Put("0", 3);
        floors.Put("street", 1.5f);
        // The name "0" counts as no name: its floor of 3 was put in but 0 comes out, as for an
        // empty name.
        Assert.Equal((0, 1.5f, 0), (floors.GetEcpmFloor("0"), floors.GetEcpmFloor("street"), floors.GetEcpmFloor("")));
    }

    [Fact]
    public void The_most_valuable_ad_is_played_first_and_then_the_heaviest()
    {
        List<AdsUnitDefine> ads = [new() { EcpmFloor = 2.5f, Weight = 9 }, new() { EcpmFloor = 4, Weight = 3 }, new() { EcpmFloor = 4, Weight = 7 }];
        // A pick also takes the ad out of the list. ToArray gives the loop a copy of three to walk
        // over, since a list that shrinks during its own enumeration would throw. Floor decides
        // before weight: 4 with 7, 4 with 3, then 2.5 despite its weight of 9. The emptied list
        // gives null.
        Assert.Equal([7, 3, 9], ads.ToArray().Select(_ => AdDispatcher.PickAdsUnitDefine(ads)!.Weight));
        Assert.Null(AdDispatcher.PickAdsUnitDefine(ads));
    }

    [Fact]
    public void Friends_are_asked_by_the_network_of_the_street_which_has_no_messenger()
    {
        Stage.Services.Set(new ConfigurationController());
        Assert.False(Manager<FacebookManager>.Instance.AppRequest("Come play"));
        // Before this call no network is registered and AppRequest returns false; afterwards
        // requests and feed posts succeed, but a share by messenger is still refused.
        LocalServices.AddTo(Stage, _folder);
        var network = Manager<FacebookManager>.Instance;
        Assert.True(network.AppRequest("Come play"));
        Assert.True(network.FeedShare("https://quillo.example/3", "Pizzeria", "", "It is open", "", ""));
        Assert.False(network.MessangerShare("https://quillo.example/3", "", "quillo", "Pizzeria", "It is open", "Play"));
        Host.Run(2);
    }
}

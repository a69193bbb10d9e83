/*
 * Plays a NoDieChallenge level until it fails and a pack is offered for money, then lets the event
 * end while the offer is open. Tapping the price must bring a notice and then the window of the
 * lost level.
 */
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Store.Payments;
using Quillo.Game.Tests.Activities;
using Quillo.Game.Tests.UI;
using Quillo.Services.Store;

namespace Quillo.Game.Tests.Level;

/// <summary>A pack for money beside the second chance.</summary>
public sealed class BundleOfferTests : HomeTest
{
    [Fact]
    public void Nobody_buys_a_pack_for_a_level_whose_event_has_ended()
    {
        const string Pack = "Moreguest/__PropsGroup/PriceButton";
        Play("reach 2011\nset 8 0");
        EventRounds.Tell("NoDieChallenge", "a", end: 48, rewards: 24);
        NoDieChallengeActivityModel.Play(Manager<NoDieChallengeConfigManager>.Instance.GetLevelConfig(1)!, []);
        Play($"until GameUI/TrailCounter 1000\nwait 60\nend burnt\nuntil {Pack}\ngone TapShield\nwait 90");
        // Tells the same round again with an end that has passed. It has to come after the offer
        // is shown, because the check is about an event that ends between offer and tap.
        EventRounds.Tell("NoDieChallenge", "a", end: -1, rewards: 24);
        Play($"tap {Pack}\ngone Moreguest/Main\nuntil Notice\nwait 60\ntap ButtonObject/RetryButton\nuntil NoDieChallengeLevelFailedUI");
    }

    /// <summary>The till opens when there is a network.</summary>
    protected override void AddServices()
    {
        Stage.Services.Set(new ServerAccess("http://127.0.0.1:9", "secret"));
        Stage.Services.Set<IStorePlatform>(new StreetTill(DataFolder));
    }
}

/*
 * Checks the free boost that a player wins by watching a video before a level, from the offer on
 * the preparation panel to the level that uses it. The won boost waits in the static
 * LevelPlayButton.Surprise until a level takes it, and then appears in the level's FreeBoostIds.
 * Some tests go the whole way through two lost tries and a clip, others set Surprise by hand and
 * look only at what the windows show. The scripts check as well as act: a step that waits for a
 * node is also an expectation.
 */
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Preparation;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.Store;
using Quillo.Game.Tests.Activities;
using Quillo.Game.Tests.UI;
using Quillo.Game.World;
using Quillo.Services;

namespace Quillo.Game.Tests.Ads;

public sealed class SurpriseBoostTests : HomeTest
{
    /// <summary>
    /// Both buttons and the row of boosts hang below this path, so the scripts build their node
    /// names from it.
    /// </summary>
    private const string Panel = "LevelProperty/ROOT/LevelToggleList/InformationGroup/State1";

    [Fact]
    public void After_two_lost_tries_a_video_gives_a_boost_that_was_not_chosen_and_starts_the_level()
    {
        Play("reach 1101\nset 1 1\nset 2 1\nset 3 1\nset 9 1");
        // The pack has to be gone before the script taps PlayButton, as it opens over the home
        // screen.
        LeavePack();
        // The losses are recorded directly instead of being played; two of them bring the
        // WatchButton onto the panel.
        Manager<ClientMgr>.Instance.LevelFailed(1101);
        Manager<ClientMgr>.Instance.LevelFailed(1101);
        // The four boosts are tapped before the clip starts, so that the won one has to be another
        // than those.
        Play($"""
            tap UIDecorationMain/PlayButton
            until {Panel}/__NonPaymentButtonGroup/WatchButton
            wait 30
            tap {Panel}/UsePropsGroup/PropsGroup/Prop1
            tap {Panel}/UsePropsGroup/PropsGroup/Prop2
            tap {Panel}/UsePropsGroup/PropsGroup/Prop3
            tap {Panel}/UsePropsGroup/PropsGroup/Prop4
            tap {Panel}/__NonPaymentButtonGroup/WatchButton
            wait 1100
            key Escape
            until GameUI
            """);
        var level = Main.Game.GetTinyGame().LvCollection!;
        // The won boost is kept apart in FreeBoostIds, while BoostIds holds four whose stock is
        // down to 0 once the level runs.
        Assert.Equal([BoostTypeEnum.E_InfinityMagicCandy], level.FreeBoostIds);
        Assert.Equal(4, level.BoostIds.Count);
        Assert.All(level.BoostIds, static boost => Assert.Equal(0, Manager<StoreUIModel>.Instance.BoostCount((int)boost)));
    }

    [Fact]
    public void A_boost_that_was_won_before_its_time_shows_without_its_lock()
    {
        Play("reach 1061");
        // Stands in for a watched clip. At level 1061 Prop3 still shows its lock, whereas Prop2,
        // the won one, is checked and shows none.
        LevelPlayButton.Surprise = BoostTypeEnum.E_DoubleProfit;
        Play($"""
            tap UIDecorationMain/PlayButton
            until {Panel}/UsePropsGroup/PropsGroup/Prop2/checked
            until {Panel}/UsePropsGroup/PropsGroup/Prop2/Boost 1
            gone {Panel}/UsePropsGroup/PropsGroup/Prop2/BoostLock 1
            until {Panel}/UsePropsGroup/PropsGroup/Prop3/BoostLock 1
            """);
    }

    /// <summary>There, the player may take their own.</summary>
    [Fact]
    public void A_boost_that_was_won_waits_behind_levels_of_events()
    {
        Play("reach 2011\nset 2 1");
        LevelPlayButton.Surprise = BoostTypeEnum.E_DoubleProfit;
        EventRounds.Tell("NoDieChallenge", "a", end: 48);
        const string Boost = "NoDieChallengeStartUI/Root/Boost/PropsGroup/Prop2";
        // The event's window opens with Surprise set, yet Prop2 must start unchecked; only the
        // player's own tap checks it.
        NoDieChallengeStartUIController.Open(Manager<NoDieChallengeActivityModel>.Instance.GetChallengeLevelModel(1)!);
        Play($"until {Boost}/Number/Image\ngone {Boost}/checked 1\nwait 30\ntap {Boost}\nuntil {Boost}/checked 1");
    }

    /// <summary>It ends while the clip runs, and the jar is empty.</summary>
    [Fact]
    public void After_endless_energy_the_boost_waits_until_there_is_some()
    {
        Play("reach 1101");
        LeavePack();
        Manager<ClientMgr>.Instance.LevelFailed(1101);
        Manager<ClientMgr>.Instance.LevelFailed(1101);
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        // The panel is opened first, so that the ten seconds of endless energy set next are spent
        // on the clip and not on the way to it.
        Play($"tap UIDecorationMain/PlayButton\nuntil {Panel}/__NonPaymentButtonGroup/WatchButton\nwait 30");
        (save.Energy, save.UnlimitEnergyEndUTCTimeInSeconds) = (0, Stage.Time.UtcNow.ToUnixTimeSeconds() + 10);
        // With no energy left after the clip, the level does not start and BuyEnergy appears
        // instead. Closing it leads back to the panel with the boost still waiting.
        Play($"""
            tap {Panel}/__NonPaymentButtonGroup/WatchButton
            wait 1100
            key Escape
            until BuyEnergy/btn3Button
            wait 60
            key Escape
            gone BuyEnergy/btn3Button
            """);
        // One unit is enough to start by PlayButton. The level then takes the boost, and Surprise
        // becomes null, so that the next level does not get it too.
        save.Energy = 1;
        Play($"tap {Panel}/__NonPaymentButtonGroup/PlayButton\nuntil GameUI");
        Assert.Single(Main.Game.GetTinyGame().LvCollection!.FreeBoostIds);
        Assert.Null(LevelPlayButton.Surprise);
    }

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);

    /// <summary>The pack for beginners greets the player.</summary>
    private void LeavePack() => Play("until StarterPack/SpecialOffer 300\nwait 60\nkey Escape\ngone StarterPack\nwait 30");
}

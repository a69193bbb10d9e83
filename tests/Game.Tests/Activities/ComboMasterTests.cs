/*
 * Checks how a long combo in a level becomes a spoon and how spoons open chests, by direct calls
 * and in played levels. SaveSpoonCount enters a combo and returns the chest it opens, or null; in
 * a played level the tests set MaxComboRecord before the win instead. Tell starts or ends a round,
 * and Save reads what was stored for it.
 */
using Quillo.Game.Activities.ComboMaster;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.States;
using Quillo.Game.Tests.UI;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Activities;

/// <summary>How long combos win spoons, and spoons open chests.</summary>
public sealed class ComboMasterTests : HomeTest
{
    private const int Level = 2011;

    private static ComboMasterActivityModel Dragon => Manager<ComboMasterActivityModel>.Instance;

    private static int Target => Dragon.GetTargetComboCount(Level);

    private static ComboManager Combos => Main.Game.GetTinyGame().LvCollection!.ComboMgr;

    [Fact]
    public void Only_a_combo_that_is_long_enough_wins_a_spoon_and_spoons_open_one_chest_after_the_other()
    {
        Tell("a");
        // The event is running, but it stays closed until level 2011 is reached.
        Assert.False(Dragon.IsActivityOpened);
        Play("reach 2011");
        // Null also comes back for a spoon that opens no chest, so SpoonCount has to show that
        // neither a combo one too short nor level 1011 has won any.
        Assert.Null(Dragon.SaveSpoonCount(Level, Target - 1));
        Assert.Null(Dragon.SaveSpoonCount(1011, 99));
        Assert.Equal(0, Dragon.SpoonCount);

        var opened = new List<int>();
        for (var wins = 1; !Dragon.DoesAllChestOpened; wins++)
        {
            if (Dragon.SaveSpoonCount(Level, Target) is not { } chest)
                continue;
            opened.Add(chest.Id);
            // One spoon is won in each turn, so wins is the sum so far. SpoonTarget is therefore a
            // total from the start, not a number counted from the last chest.
            Assert.Equal(chest.SpoonTarget, wins);
        }

        Assert.Equal(Dragon.Chests.Select(static chest => chest.Id), opened);
        // With all chests open the event withdraws: no level counts, no notice comes and the
        // button goes.
        Assert.False(Dragon.IsActivityLevel(Level));
        Assert.False(Dragon.CheckActivityNoticePop(closed: null));
        Play("gone ActivityUI/ComboMasterButton");

        Tell("b");
        Assert.Equal(0, Dragon.SpoonCount);
        Assert.True(Dragon.CheckActivityNoticePop(closed: null));
    }

    [Fact]
    public void A_chest_is_paid_when_the_level_is_won_and_opened_by_the_player_afterwards()
    {
        Play("reach 2011");
        FurnishRoom();
        Tell("a");
        // Two spoons are entered beforehand, so that the one won in the level is enough for the
        // first chest.
        Dragon.SaveSpoonCount(Level, Target);
        Dragon.SaveSpoonCount(Level, Target);
        var gems = Manager<DiamondModel>.Instance.DiamondNumber;
        Play("level 2011\nuntil ComboMasterInGameSign 300");
        Assert.True(Manager<GameBIManager>.Instance.LevelInfo is { ComboMaster: true, ComboMasterStage: 1 });
        Combos.MaxComboRecord = Target;
        Play("""
            end won
            until ComboMasterReward 300
            gone TapShield
            tap ComboMasterReward/Root
            until ComboMasterProgressDescription 300
            """);
        // The chest is already stored and paid here, before the player has tapped it open in the
        // steps below.
        Assert.Equal([1], Save("a").ChestIdList);
        Assert.True(Manager<DiamondModel>.Instance.DiamondNumber > gems);
        Play("""
            gone TapShield
            tap ComboMasterProgressDescription/Root/Button
            until ComboMasterChest 100
            wait 30
            tap ComboMasterChest/Root
            gone ComboMasterProgressDescription 100
            wait 90
            tap NextButton
            """);

        // The next level was asked for, not news.
        Play("until LevelProperty/ROOT 1500");
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_level_that_began_with_the_event_still_counts_when_that_has_ended(bool beganBefore, int spoons)
    {
        Play("reach 2011");
        Tell("a");
        // Taken before the round may be ended, and used after it.
        var target = Target;
        if (!beganBefore)
            Tell("a", end: -1);
        // The sign appears only if the event ran when the level began, so the other case waits for
        // the plain game window.
        Play($"level 2011\n{(beganBefore ? "until ComboMasterInGameSign 300" : "until GameUI\nwait 100")}");
        Tell("a", end: -1);
        Combos.MaxComboRecord = target;
        Play("end won\nuntil LevelCompletedUI 300\nwait 100");
        Assert.Equal(spoons, (int)Save("a").SpoonCount);
    }

    [Fact]
    public void Whoever_would_lose_a_spoon_is_warned()
    {
        Play("reach 2011");
        Tell("a");
        Play("level 2011\nuntil ComboMasterInGameSign 300");
        var level = Main.Game.GetTinyGame().LvCollection!;
        Assert.False(Dragon.WarnBeforeFailing(level, goBack: null, static () => { }));
        Combos.MaxComboRecord = Target;
        var hasLeft = false;
        // The call returns true at once; the action runs later, when the player taps the leave
        // button.
        Assert.True(Dragon.WarnBeforeFailing(level, goBack: null, () => hasLeft = true));
        Play("wait 30\ntap ComboMasterDiscontinueWarning/Root/LeaveButton\ngone ComboMasterDiscontinueWarning");
        Assert.True(hasLeft);
    }

    private static StorageCookComboMasterActivity Save(string round) =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.ActivityComboMaster[$"Activity_{round}"];

    /// <summary>
    /// The end is in hours from now, so -1 lies in the past and ends the round.
    /// </summary>
    private static void Tell(string id, int end = 1) => EventRounds.Tell("ComboMaster", id, end);
}

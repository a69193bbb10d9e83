/*
 * Checks how the desk answers taps, which devices a level shows, and how the shared spout and
 * ladle move between cookers. Each test opens a level, acts through named nodes or the Desk itself
 * and lets frames or seconds pass before it reads states and positions. Some change tables, zones
 * or the player's progress; what decides how a desk is built has to be set before Open.
 */
using System.Numerics;
using Quillo.Engine.Tests;
using Quillo.Game.Level.Devices.Props;
using Quillo.Game.World;

namespace Quillo.Game.Tests.Level;

public sealed class DeskTests : KitchenTest
{
    [Fact]
    public void A_tap_is_answered_in_its_frame()
    {
        Open(1011);
        var zone = Node("ResponseArea/PattyTray").Transform;
        // Reports the pointer directly at the middle of the zone, so that exactly one frame lies
        // between the touch and the check.
        Stage.Pointer.Report(Stage.UiCamera.ToScreen(zone.ToWorld(zone.Corner + (zone.Size / 2))), down: true);
        Host.Step();
        Assert.True(Cooker("Pan1").IsWork);
    }

    [Fact]
    public void Of_several_devices_under_a_finger_the_nearest_that_can_do_something_is_meant()
    {
        Open(1103);
        var finger = Node("ResponseArea/BunTray").Transform.ToWorld(new Vector2(52, -70));
        // Size and position change together, which stretches this zone over the bun tray's, so the
        // finger lies in both.
        Node("ResponseArea/DogbunTray").Transform.Size += new Vector2(0, 79);
        Node("ResponseArea/DogbunTray").Transform.AnchoredPosition += new Vector2(0, 79);

        TapAt(finger);
        Assert.Equal("plate: dogbun", OnPlate("Plate1"));
        Tap("BunTray", "BunTray", "BunTray");
        TapAt(finger);
        // With the plates taken by the buns, the finger's second tap must not disturb the dogbun.
        Assert.Equal("plate: dogbun", OnPlate("Plate1"));
    }

    [Fact]
    public void The_desk_takes_no_taps_while_it_is_closed_but_those_of_a_guide()
    {
        Open(1011);
        Desk.Taps.AllowClickDesk = false;
        Tap("BunTray");
        Assert.Equal("", OnPlate("Plate1"));

        var tray = Node("ResponseArea/BunTray").Transform;
        // The point is in the desk's own coordinates, not on the screen, and force lets it through
        // although AllowClickDesk is still false.
        Desk.Taps.CheckClickEvent(tray.LocalPosition + tray.Corner + (tray.Size / 2), force: true);
        Assert.Equal("plate: bun", OnPlate("Plate1"));
    }

    [Fact]
    public void A_fryer_fills_its_slots_and_goes_on_when_one_is_empty()
    {
        Open(1103);
        Wait(7.1f);
        // The fryer is already empty at 7.1 s, but the fries show in their slots only by 7.4, so
        // an idle fryer alone does not mean that the slots are filled.
        Assert.True(Cooker("Fryer").IsIdle);
        Assert.False(Node("Fries1/Level0").ActiveSelf);
        Wait(0.3f);
        Assert.True(Node("Fries1/Level0").ActiveSelf && Node("Fries2/Level0").ActiveSelf);
        Wait(20);
        // With both slots full it does not start again, however long one waits.
        Assert.True(Cooker("Fryer").IsIdle);

        Tap("Fries1", "Fries1");
        // A double tap, which throws other food away, leaves fries where they are.
        Assert.True(Node("Fries1/Level0").ActiveSelf);
        // One empty slot is enough: the fryer starts by itself within 0.1 s and fills just that
        // slot.
        Desk.FoodComponents.First(slot => slot.Name == "Fries2").Reset();
        Wait(0.1f);
        Assert.True(Cooker("Fryer").IsWork);
        Wait(7.5f);
        Assert.True(Node("Fries2/Level0").ActiveSelf && Cooker("Fryer").IsIdle);
    }

    /// <summary>What stands on the desk in the first level of a cell, and what is still covered.</summary>
    [Theory]
    [InlineData(1011, "Pan1 Pan2 Plate1 PattyTray BunTray", "Pan3 Grill1 Plate3 CheeseTray Cola1 Fryer Shake1 ShakeSpout")]
    [InlineData(1021, "Cola1 ColaMachine", "Cola2 ColaMachineClosed FryerBody")]
    [InlineData(1033, "Plate3 CheeseTray", "Plate3Closed Plate4 CheeseTrayClosed")]
    [InlineData(1103, "Grill1 Shake1 ShakeSpout Fryer LettuceTray Ketchup Stove", "BottlesClosed GrillClosed StoveGolden")]
    public void The_kitchen_opens_level_by_level(int level, string shown, string hidden)
    {
        Open(level);
        Assert.All(shown.Split(' '), name => Assert.True(Node(name).ActiveInTree, name));
        Assert.All(hidden.Split(' '), name => Assert.False(Node(name).ActiveInTree, name));
    }

    /// <summary>In an early level, a padlock is only on what the player has not reached.</summary>
    [Theory]
    [InlineData(1012, 1041, "ColaMachineClosed CheeseTrayClosed Plate3Closed", "TomatoTrayClosed ShakeMachineClosed")]
    [InlineData(4012, 5011, "TeaStoveClosed RiceStoveClosed", "")]
    public void What_the_player_has_rests_without_a_padlock(int level, int reached, string resting, string locked)
    {
        // Has to be set before the desk opens. In level 1012 with 1041 reached, the cheese tray
        // only rests, while the tomato tray still has its cover.
        Manager<ClientMgr>.Instance.MainCurrentLevelId = reached;
        Open(level);
        Assert.All(resting.Split(' '), name => Assert.True(Node(name + "/Resting").ActiveInTree && !Node(name + "/Cover").ActiveSelf, name));
        Assert.All(
            locked.Split(' ', StringSplitOptions.RemoveEmptyEntries),
            name => Assert.True(Node(name + "/Cover").ActiveInTree && !Node(name + "/Resting").ActiveSelf, name));
    }

    /// <summary>Only what was still covered when the player was last here is shown to open, and only once.</summary>
    [Fact]
    public void The_cover_of_what_is_new_flies_away()
    {
        // This visit leaves the cola machine known as covered, which is why the next level shows
        // it opening.
        Open(1013);
        Assert.True(Node("ColaMachineClosed").ActiveInTree);
        Desk.DestroyDesk();

        Open(1021);
        Host.Step();
        Assert.True(Node("ColaMachineClosed").ActiveInTree);
        // The machine already works beneath its cover; the flight is only for show and holds
        // nothing up.
        Assert.True(Cooker("Cola1").IsWork);
        Wait(2.1f);
        Assert.False(Node("ColaMachineClosed").ActiveSelf);
        Assert.True(Node("FryerClosed").ActiveSelf);
        Desk.DestroyDesk();

        Open(1022);
        // The opening was shown in 1021, so here the cover is gone from the start.
        Assert.False(Node("ColaMachineClosed").ActiveSelf);
    }

    [Fact]
    public void A_spout_shares_its_time_among_the_glasses_and_goes_back()
    {
        Open(1103);
        var spout = Node("ShakeSpout").Transform;
        var rest = spout.Position;
        Wait(4);
        // The spout stands at the first glass after 4 s, at the second after 5 and is back at its
        // place after 10.
        Assert.Equal(Cooker("Shake1").GetAnimNodePos(), spout.Position);
        Wait(1);
        Assert.Equal(Cooker("Shake2").GetAnimNodePos(), spout.Position);
        Wait(5);
        Assert.Equal(rest, spout.Position);
    }

    /// <summary>Getting ready, dipping and coming out take a second each, being clips that are missing here.</summary>
    [Fact]
    public void A_ladle_shares_its_time_among_the_pots()
    {
        ExpectsProblems = true;
        // The rows are changed before Open, since the desk is built from them. Type 2 makes the
        // device a SpoonAnimComponent, AutoStart 0 leaves the start of each pot to the test, and a
        // phase takes 10 s.
        foreach (var row in Tables(1).CookRegionConfigs.Where(row => row.AnimNode == "ShakeSpout"))
            (row.AnimType, row.AutoStart, row.PhaseTime1) = (2, 0, [10, 10, 10]);
        Open(1103);
        var ladle = (SpoonAnimComponent)Desk.AnimComponents.Single();

        Cooker("Shake1").StartWork();
        // The three clips take 3 s, and the rest is split between two flights: (10 - 3) / 2 = 3.5.
        // When the second pot starts, the time left drops to 5.5, and (5.5 - 3) / 2 = 1.25.
        Assert.Equal((3.5f, 10f), (ladle.FlyTime, ladle.CurrentLeftTime));
        Cooker("Shake2").StartWork();
        Assert.Equal((1.25f, 5.5f), (ladle.FlyTime, ladle.CurrentLeftTime));

        // Getting ready takes 1 s and the flight 1.25, so at 2.3 s the ladle has just begun to dip
        // into the first pot.
        Wait(2.3f);
        Assert.Equal(SpoonAnimState.Drop, ladle.SpoonAnimState);
        Assert.Equal(Cooker("Shake1").GetAnimNodePos(), ladle.Transform.Position);
        Wait(4.6f);
        Assert.Equal(SpoonAnimState.Drop, ladle.SpoonAnimState);
        Assert.Equal(Cooker("Shake2").GetAnimNodePos(), ladle.Transform.Position);
        // Now 10.9 s have passed, more than the 10 of either pot, so no work is left for the
        // ladle.
        Wait(4);
        Assert.Equal(SpoonAnimState.Idel, ladle.SpoonAnimState);
    }

    [Fact]
    public void A_busy_desk_leaves_no_garbage()
    {
        Open(1103);
        Tap("PattyTray", "PattyTray", "SausageTray", "SausageTray", "BunTray");
        // Lets the taps take effect first, so that only the frames of a desk already at work are
        // measured.
        Wait(1);
        Assert.Equal(0, Allocations.OfEach(() => Host.Step()));
    }
}

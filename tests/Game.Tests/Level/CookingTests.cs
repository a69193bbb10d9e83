/*
 * Checks the life of food on the cookers of level 1103: cooking, waiting, burning and being thrown
 * away, also under boosts, a pause, a second chance and a restart. The tests tap devices by name
 * and let game time pass with Wait, and State turns the flags of a cooker into one word to
 * compare. The waits lie just before or after a limit, so a change to the cooking times in the
 * level's data shifts the expected results.
 */
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Host;

namespace Quillo.Game.Tests.Level;

public sealed class CookingTests : KitchenTest
{
    /// <summary>A pan cooks for 5 s and keeps for 11; the grill cooks 4 s, then 3.5, and waits 11 s for each tap.</summary>
    [Theory]
    [InlineData("PattyTray", "Pan1", 4.9f, null, 0, "cooks")]
    [InlineData("PattyTray", "Pan1", 5.1f, null, 0, "done")]
    [InlineData("PattyTray", "Pan1", 15.9f, null, 0, "done")]
    [InlineData("PattyTray", "Pan1", 16.1f, null, 0, "burnt")]
    [InlineData("SausageTray", "Grill1", 4.1f, null, 0, "to turn")]
    [InlineData("SausageTray", "Grill1", 14.8f, null, 0, "to turn")]
    [InlineData("SausageTray", "Grill1", 15.2f, null, 0, "burnt")]
    [InlineData("SausageTray", "Grill1", 3.8f, "Grill1", 0.1f, "cooks")]
    [InlineData("SausageTray", "Grill1", 10f, "Grill1", 3.4f, "cooks")]
    [InlineData("SausageTray", "Grill1", 10f, "Grill1", 3.7f, "done")]
    [InlineData("SausageTray", "Grill1", 10f, "Grill1", 14.4f, "done")]
    [InlineData("SausageTray", "Grill1", 10f, "Grill1", 14.8f, "burnt")]
    public void Food_cooks_waits_and_burns(string source, string cooker, float seconds, string? tapped, float later, string state)
    {
        Open(1103);
        Tap(source);
        Wait(seconds);
        if (tapped is not null)
            Tap(tapped);
        // Counts from the second tap. A grill turned after 10 s needs another 3.5, so 3.4 still
        // cooks and 3.7 is done; it burns at 3.5 + 11 = 14.5, between the rows with 14.4 and 14.8.
        Wait(later);
        Assert.Equal(state, State(Cooker(cooker)));
    }

    [Fact]
    public void What_is_burnt_stays_burnt_until_it_is_thrown_away()
    {
        Open(1103);
        Tap("SausageTray");
        Wait(60);
        Assert.Equal(("burnt", false), (State(Cooker("Grill1")), Cooker("Grill1").IsWork));
        Assert.True(Node("Grill1/Normal/Level0/Overcooked").ActiveInTree);

        Tap("Grill1", "Grill1");
        Assert.True(Cooker("Grill1").IsIdle);
        // However long the sausage lies there burnt, it counts as one burnt; the double tap adds
        // one thrown away.
        Assert.Equal((1, 1), (Manager<GameBIManager>.Instance.LevelInfo.FoodBurn, Manager<GameBIManager>.Instance.LevelInfo.FoodThrow));
    }

    [Theory]
    [InlineData("BunTray", "Plate1", 0.3f, 1)]
    [InlineData("BunTray", "Plate1", 0.5f, 0)]
    [InlineData("PattyTray", "Pan1", 0.7f, 1)]
    [InlineData("PattyTray", "Pan1", 0.9f, 0)]
    public void Only_a_quick_second_tap_throws_away_and_burnt_food_waits_longer_for_it(string from, string device, float between, int thrown)
    {
        Open(1103);
        Tap(from);
        // After 20 s the patty is burnt, being past 5 + 11 = 16, while the bun has not changed. So
        // the rows compare both time limits: for the bun it lies between 0.3 and 0.5 s, for burnt
        // food between 0.7 and 0.9.
        Wait(20);
        Tap(device);
        Wait(between);
        Tap(device);
        Assert.Equal(thrown, Manager<GameBIManager>.Instance.LevelInfo.FoodThrow);
    }

    [Fact]
    public void A_second_tap_of_which_the_first_did_something_throws_nothing_away()
    {
        Open(1103);
        Tap("BunTray");
        Assert.Equal("plate: bun", OnPlate("Plate1"));
        Tap("Plate1");
        // A tap elsewhere comes between two taps on the plate, so the later one counts as a first
        // tap again and the bun stays. Only the tap after that throws it away.
        Tap("PattyTray");
        Tap("Plate1");
        Assert.Equal("plate: bun", OnPlate("Plate1"));
        Tap("Plate1");
        Assert.Equal("", OnPlate("Plate1"));
    }

    [Fact]
    public void Nothing_burns_under_fire_protection()
    {
        Open(1103, BoostTypeEnum.E_SupperCook);
        Tap("PattyTray", "SausageTray");
        Wait(60);
        // The grill still waits for its turn after a minute: the protection stops the burning but
        // does not do the player's part.
        Assert.Equal(("done", "to turn"), (State(Cooker("Pan1")), State(Cooker("Grill1"))));
        Assert.True(Node("Pan1/Ultra").ActiveInTree && Node("StoveGolden").ActiveInTree && !Node("Stove").ActiveInTree);
    }

    [Fact]
    public void Fire_protection_in_the_middle_of_a_level_lets_food_cook_on()
    {
        Open(1103);
        Tap("PattyTray");
        Wait(3);
        Desk.Pause();
        Level.LevelResult.UseSuperCookBoost = true;
        Desk.SwitchToSuperCookHalfway();
        // These 5 s fall into the pause and do not count. The patty has cooked 3 s before it and
        // 1.9 after, 4.9 in all, and is done 0.2 s later; the switch must neither finish the food
        // nor start it again.
        Wait(5);
        Assert.Equal("cooks", State(Cooker("Pan1")));
        Desk.Resume();
        Wait(1.9f);
        Assert.Equal("cooks", State(Cooker("Pan1")));
        Wait(0.2f);
        Assert.Equal("done", State(Cooker("Pan1")));
    }

    [Fact]
    public void Everything_is_ready_in_seven_frames_when_it_cooks_at_once()
    {
        Open(1103, BoostTypeEnum.E_InstantCook);
        Tap("PattyTray");
        // Counted in frames and not in seconds, because with this boost there is no cooking time
        // to wait for.
        Host.Run(6);
        Assert.Equal("done", State(Cooker("Pan1")));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void A_second_chance_clears_what_is_burnt_and_gives_waiting_food_its_time_again(int forbidden)
    {
        Open(1103);
        Level.CopyConfig.LevelFailType = forbidden;
        Tap("PattyTray");
        Wait(9);
        Tap("PattyTray", "SausageTray");
        Wait(8);
        // The first patty is 9 + 8 = 17 s old and so past its 16. The second has lain for 8 s, 3
        // of them done, and the sausage has waited for 4 s after its first side.
        Assert.Equal(("burnt", "done", "to turn"), (State(Cooker("Pan1")), State(Cooker("Pan2")), State(Cooker("Grill1"))));
        Assert.Equal(GameFailedTypeEnum.E_Burnt, Level.LevelResult.TriggeredFailedType);

        // Empties the burnt pan but must leave the good food where it is.
        Desk.ResetBurntCookComponentByBoost();
        Assert.True(Cooker("Pan1").IsIdle);
        Wait(6.7f);
        Assert.Equal(("done", "to turn"), (State(Cooker("Pan2")), State(Cooker("Grill1"))));
    }

    [Fact]
    public void Time_stands_still_while_the_level_is_paused()
    {
        Open(1103);
        Tap("PattyTray");
        Wait(2);
        Desk.Pause();
        Tap("BunTray");
        Wait(30);
        Desk.Resume();
        // 2 s before the pause and 2.8 after it make 4.8, just short of 5. The bun tapped during
        // the pause must not turn up afterwards either.
        Wait(2.8f);
        Assert.Equal(("cooks", ""), (State(Cooker("Pan1")), OnPlate("Plate1")));
        Wait(0.3f);
        Assert.Equal("done", State(Cooker("Pan1")));
    }

    [Fact]
    public void Starting_over_clears_the_desk()
    {
        Open(1103);
        Tap("BunTray", "PattyTray", "SausageTray");
        Wait(15);
        Desk.ResetByGame();
        Assert.All(["Pan1", "Grill1", "Fryer"], name => Assert.True(Cooker(name).IsIdle));
        Assert.Equal("", OnPlate("Plate1"));
        Assert.False(Node("Fries1/Level0").ActiveSelf);
        // The reset must leave the desk usable, not just empty.
        Tap("PattyTray");
        Assert.Equal("cooks", State(Cooker("Pan1")));
    }

    /// <summary>
    /// The order of the cases matters. A burnt cooker does not work either, so it has to be caught
    /// first or it would pass for waiting food. What is neither idle nor working is waiting: at
    /// phase index 0 for its turn, later to be taken.
    /// </summary>
    private static string State(CookComponent cooker) => cooker switch
    {
        { IsOverCooked: true } => "burnt",
        { IsIdle: true } => "idle",
        { IsWork: true } => "cooks",
        { PhaseIndex: 0 } => "to turn",
        _ => "done",
    };
}

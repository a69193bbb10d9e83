/*
 * Follows a dish from a plate or cooker to its guest. After the press it is in flight: it has left
 * its device but counts only on arrival, so the tests look both before and after a wait. They
 * cover what can happen in between, such as a restart, a pause, a second tap or patience running
 * out. Most burgers are put together directly on the plate, without cooking.
 */
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Devices.Places;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;

namespace Quillo.Game.Tests.Level;

public sealed class ServingTests : PlayedLevelTest
{
    /// <summary>
    /// Read anew at each use, so it belongs to the level that is running. Scripts press the same
    /// plate as Plate1.
    /// </summary>
    private static PlateComponent Plate => Level.DeskCtr.PlateComponents[0];

    [Fact]
    public void A_dish_leaves_its_plate_at_once_and_is_served_when_it_arrives()
    {
        Enter(1011);
        PutBurgerOnPlate();
        Play("press Plate1");
        // With nobody waiting, the press leaves the burger, food 131, where it is.
        Assert.Equal(131, Plate.CurrentFoodId);

        WaitForGuests(1);
        Play("press Plate1");
        Assert.Equal((0, true, 0), (Plate.CurrentFoodId, Level.DeskCtr.Dishes.IfHasFoodFlying(), Result.ServeFoodCountMap.Count));
        PutBurgerOnPlate();
        Play("press Plate1");
        // The order is already taken by the burger in flight, so the second one has nobody to go
        // to and stays.
        Assert.Equal(131, Plate.CurrentFoodId);
        Wait(0.3f);
        Assert.Equal((false, 1), (Level.DeskCtr.Dishes.IfHasFoodFlying(), Result.ServeFoodCountMap["burger"]));
    }

    [Fact]
    public void A_dish_that_flies_when_the_level_starts_over_is_served_to_nobody()
    {
        Enter(1011);
        PutBurgerOnPlate();
        WaitForGuests(1);
        Play("press Plate1");
        Events.Dispatch<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>(GameEventConst.C_GameReset, [], []);
        // A second is far longer than the 0.3 in which a dish arrives in the test above, so a late
        // arrival would show.
        Wait(1);
        Assert.False(Level.DeskCtr.Dishes.IfHasFoodFlying());
        Assert.Empty(Result.ServeFoodCountMap);
    }

    /// <summary>The guest has ordered two burgers, and gets the first one in the last moment. It counts, and the other one can follow.</summary>
    [Fact]
    public void Nobody_gives_up_while_a_dish_is_on_its_way()
    {
        Enter(1033);
        Level.TimelineConfig.Infos = [new TimelineCustomerInfo { Foods = [131, 131] }];
        // The manager has to be reset after the list of guests is replaced, so that the single
        // guest with two burgers is the one who comes.
        Level.CustomerMgr.ResetByGame();
        WaitForGuests(1);
        var guest = Seated[0];
        // A tenth of a second, or 6 steps, is left.
        guest.ResetPatience(guest.MaxPatientTime - 0.1f);
        for (var burgers = 1; burgers <= 2; burgers++)
        {
            PutBurgerOnPlate();
            Play("press Plate1");
            Wait(0.5f);
            // Each round takes at least half a second, so the guest can only reach the second
            // burger if the flight holds off the end and the first burger gives patience back.
            Assert.Equal((burgers, GameFailedTypeEnum.E_None), (Result.ServeFoodCountMap["burger"], Result.TriggeredFailedType));
        }
    }

    [Fact]
    public void The_pause_window_tells_of_a_dish_that_was_on_its_way()
    {
        Enter(1012);
        WaitForGuests(1);
        PutBurgerOnPlate();
        // Escape follows the press at once, so the window opens during the flight and first shows
        // 0. The dish still lands behind it, and the label has to follow.
        Play("press Plate1\nkey Escape\nuntil Pause/Goal");
        var before = Shown("Pause/Goal/Text");
        Wait(0.5f);
        Assert.True(Result.CurrentScore > 0);
        Assert.Equal(($"0 / {Result.NeedScore}", $"{Result.CurrentScore} / {Result.NeedScore}"), (before, Shown("Pause/Goal/Text")));
    }

    [Fact]
    public void A_double_tap_serves_once_and_throws_nothing_away()
    {
        Enter(1011);
        WaitForGuests(1);
        PutBurgerOnPlate();
        Play("press Plate1 2");
        Wait(1);
        // The first tap sends the burger off, so the second finds an empty plate and there is
        // nothing to throw.
        Assert.Equal((0, 1), (Info.FoodThrow, Result.ServeFoodCountMap["burger"]));
    }

    [Fact]
    public void A_baked_dish_that_a_guide_gives_back_can_be_served()
    {
        Enter(2011);
        Play("press DoughBowl\npress TomatoBowl\nwait 30\npress Peel1\nwait 330");
        var oven = Cooker("Oven1");
        var food = oven.CurrentFoodConfig.Id;
        // Neither working nor idle means that the dish is done and still lies in the oven. Its id
        // is read before the reset, because it is needed to put the same dish back.
        Assert.Equal((false, false), (oven.IsWork, oven.IsIdle));
        oven.Reset();
        oven.RecoverDropFood(food);
        WaitForGuests(1);
        Play("press Oven1");
        Wait(1);
        Assert.Equal((true, 1), (oven.IsIdle, Result.ServeFoodCountMap.Values.Sum()));
    }

    /// <summary>The boat's pan finishes one dish only, the train's cloth every box.</summary>
    [Theory]
    [InlineData(202041, "press SheetStack\npress FillingBowl\nwait 30\npress Board1\nwait 260", "Pan1", "pastries")]
    [InlineData(203011, "press RiceTub\nwait 150\npress Mould1\npress PickleJar\nwait 30\npress Box1\nwait 130", "Cloth1", "pickle-box")]
    public void A_dish_goes_to_the_guest_from_the_device_that_finishes_it(int level, string making, string device, string dish)
    {
        Enter(level);
        WaitForGuests(1);
        Play(making);
        // Making the dish must not serve it yet; only the press on the finishing device does.
        Assert.Empty(Result.ServeFoodCountMap);
        Play($"press {device}");
        Wait(1);
        Assert.Equal((true, 1), (Cooker(device).IsIdle, Result.ServeFoodCountMap.GetValueOrDefault(dish)));
    }

    private static void PutBurgerOnPlate()
    {
        // The bun must come first, since a plate takes no patty without one. Both results are
        // asserted, so that a plate that is not free fails here and not later as a missing dish.
        Assert.True(Plate.AddChildFood(101, onlyPrecheck: false));
        Assert.True(Plate.AddChildFood(102, onlyPrecheck: false));
    }
}

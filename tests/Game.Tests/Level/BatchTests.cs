/*
 * Checks devices that cook or hand out several portions together. Each test opens a level, taps
 * devices and lets seconds pass, then reads the state of the cookers, the plates or, through Full,
 * the number of filled slots.
 */
using Quillo.Game.Level.Devices.Places;

namespace Quillo.Game.Tests.Level;

/// <summary>Kitchens that cook several portions at once.</summary>
public sealed class BatchTests : KitchenTest
{
    [Fact]
    public void The_teapot_waits_for_a_tap_and_then_fills_every_empty_cup()
    {
        Open(4103);
        Wait(10);
        Assert.True(Cooker("Teapot").IsIdle);
        Assert.Equal(0, Full("Cup", "green-tea"));

        Tap("Teapot");
        Wait(5);
        // One tap fills all three cups and leaves the pot idle again.
        Assert.Equal((true, 3), (Cooker("Teapot").IsIdle, Full("Cup", "green-tea")));
    }

    [Fact]
    public void A_batch_waits_until_the_player_takes_it_out_and_burns_when_that_takes_too_long()
    {
        Open(4103);
        Tap("DumplingBox", "RiceTub");
        Wait(6);
        Assert.Equal((0, 0), (Full("Basket", "dumplings"), Full("Block", "rice")));

        Tap("Steamer");
        // Only the steamer is emptied. The rice stays in its pot for these 30 seconds as well, so
        // it burns and the blocks remain empty.
        Wait(30);
        Assert.Equal((3, 0), (Full("Basket", "dumplings"), Full("Block", "rice")));
        Assert.True(Cooker("RicePot").IsOverCooked);
    }

    [Fact]
    public void The_crank_at_the_first_cob_turns_all_that_wait_and_serves_all_that_are_done()
    {
        Open(201083);
        Tap("CornBox", "CornBox");
        Wait(4);
        Assert.Equal((false, false), (Cooker("Cob1").IsWork, Cooker("Cob2").IsWork));

        Tap("Cob1");
        Assert.Equal((true, true), (Cooker("Cob1").IsWork, Cooker("Cob2").IsWork));

        Wait(4);
        // The same crank that started both cobs now serves both, each on its own stand.
        Tap("Cob1");
        Assert.Equal(("roast-corn", "roast-corn"), (OnPlate("Stand1"), OnPlate("Stand2")));
    }

    /// <summary>How many slots hold a portion.</summary>
    private int Full(string slot, string food) =>
        Enumerable.Range(1, 3).Count(i => !Node($"{slot}{i}").Get<FoodComponent>()!.IsLackLimitFood(FoodId(food)));
}

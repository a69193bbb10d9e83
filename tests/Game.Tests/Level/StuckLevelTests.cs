using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Tests.Level;

/// <summary>What protects the player from losing keeps no level from ending, and no cooker from working.</summary>
public sealed class StuckLevelTests : PlayedLevelTest
{
    /// <summary>Nothing may be thrown away in these levels, so that burnt pans stay as they are. In the last one, nothing may burn either.</summary>
    [Theory]
    [InlineData(1102, BoostTypeEnum.E_BigFood)]
    [InlineData(1102, BoostTypeEnum.E_InfinityMagicCandy)]
    [InlineData(4102, BoostTypeEnum.E_BigFood)]
    [InlineData(1103, BoostTypeEnum.E_BigFood)]
    public void A_level_ends_though_nobody_can_be_served_and_the_guests_have_something_sweet(int level, BoostTypeEnum treat)
    {
        Begin(level, treat);
        WaitForGuests(4);
        var pans = Level.DeskCtr.CookComponents.Where(static cooker => cooker.IsProcessRawMachine && !Level.Forbids(GameFailedTypeEnum.E_Burnt)).ToList();
        foreach (var pan in pans)
            pan.StartProcessRawFoodWork(pan.CurrentFoodConfig.Id, onlyPrecheck: false);
        if (treat == BoostTypeEnum.E_BigFood)
            GiveCake();
        Wait(55);
        Assert.All(pans, static pan => Assert.True(pan.IsOverCooked));
        Assert.Equal(4, Seated.Count);
        Assert.True(Host.RunUntil(static () => Game.IsPause, 60 * 240));
    }

    /// <summary>A minute is long enough for a slow player, and does not pass while the level stands still.</summary>
    [Fact]
    public void Cake_lasts_as_long_as_somebody_is_served_now_and_then()
    {
        Begin(1102, BoostTypeEnum.E_BigFood);
        WaitForGuests(4);
        GiveCake();
        Wait(50);
        Game.Hold(this);
        Wait(50);
        Game.Release(this);
        var served = Seated[0];
        served.OrderController.FreezedOrderFoodIndexList.Add(0);
        served.ProvideFood(served.TimelineInfo.Foods[0], 0);
        Wait(50);
        Assert.All(Seated.Where(static guest => guest.IsBigFoodNow), static guest => Assert.Equal(guest.MaxPatientTime, guest.PatientTime));
        Assert.True(Seated.Count(static guest => guest.IsBigFoodNow) >= 3);
    }

    /// <summary>Then it is like any other evening: the player's own cupcakes are counted, and given by a tap.</summary>
    [Fact]
    public void Once_endless_cupcakes_have_stopped_the_player_gives_their_own()
    {
        Begin(1102, BoostTypeEnum.E_InfinityMagicCandy);
        GiveBoost(BoostTypeEnum.E_SmallFood, 1);
        WaitForGuests(1);
        Assert.Equal("∞", Shown("GameUI/CakeButton/UnlimitedState"));
        Assert.True(Host.RunUntil(static () => Level.CustomerMgr.HaveTreatsStopped, 60 * 61));
        Host.Step();
        Assert.Equal("1", Shown("GameUI/CakeButton/Text"));
        Play("tap GameUI/CakeButton");
        Assert.Equal((0, false), (GameHelper.GetBoostCount(BoostTypeEnum.E_SmallFood), Game.IsPause));
    }

    /// <summary>Only hot dogs are still ordered. Burnt patties and a bun would lie in their way, since nothing may be thrown away.</summary>
    [Fact]
    public void Whoever_pays_to_go_on_finds_room_to_cook()
    {
        Play("reach 1102\nset 4 1");
        Enter(1102);
        Level.TimelineConfig.Infos = [new TimelineCustomerInfo { Foods = [135] }];
        Level.CustomerMgr.ResetByGame();
        Play("press BunTray\npress DogbunTray\npress PattyTray\npress PattyTray\nwait 1200");
        Assert.Equal(2, Level.DeskCtr.CookComponents.Count(static pan => pan.IsOverCooked));
        Play("end lost\nuntil Buttons/ButtonOK\ngone TapShield\nwait 30\ntap Buttons/ButtonOK\ngone Moreguest");
        Assert.DoesNotContain(Level.DeskCtr.CookComponents, static pan => pan.IsOverCooked);
        Assert.Equal(["plate: dogbun"], Level.DeskCtr.PlateComponents.Select(static plate => plate.CurrentFood?.Name).OfType<string>());
    }

    /// <summary>Berries lie on a pancake, which needs a griddle itself; so do chips and fish.</summary>
    [Theory]
    [InlineData(3051, "BerryBowl", "PancakeBowl", "Griddle")]
    [InlineData(6051, "FilletBox", "ChipPail", "Fryer")]
    public void Where_nothing_burns_food_can_be_thrown_away_as_long_as_nothing_comes_to_put_it_on(int level, string topping, string below, string cooker)
    {
        Begin(level, BoostTypeEnum.E_SupperCook);
        Play($"press {topping}\npress {topping}\nwait 300\npress {cooker}1 2\nwait 30");
        Assert.Equal((true, false), (Cooker(cooker + "1").IsIdle, Cooker(cooker + "2").IsIdle));
        Play($"press {below}\nwait 30\npress {cooker}2 2\nwait 30");
        Assert.False(Cooker(cooker + "2").IsIdle);
    }

    /// <summary>
    /// Whoever taps a patty twice has only forgotten the bun, and a pancake can still come below the berries. Where nothing may
    /// be thrown away, two taps would lose the level.
    /// </summary>
    [Theory]
    [InlineData(1051, "press PattyTray", "Pan1")]
    [InlineData(3051, "press BerryBowl", "Griddle1")]
    [InlineData(3072, "press BerryBowl 2", "Griddle1")]
    public void Where_nothing_burns_two_hasty_taps_cost_no_good_food(int level, string cook, string cooker)
    {
        Begin(level, BoostTypeEnum.E_SupperCook);
        Play($"{cook}\nwait 400\npress {cooker} 2\nwait 30");
        Assert.False(Cooker(cooker).IsIdle);
    }

    /// <summary>A lesson that waits for its moment keeps others out, and its only guest is gone.</summary>
    [Fact]
    public void A_lesson_does_not_wait_for_guests_whom_it_keeps_out()
    {
        Enter(1012);
        WaitForGuests(1);
        Level.CustomerMgr.PauseQueueTick();
        Assert.True(Host.RunUntil(static () => Level.GameUICtr.IsGameEnd, 60 * 1000));
    }

    [Fact]
    public void A_guest_who_wants_what_does_not_exist_gives_up()
    {
        Enter(1012);
        Level.TimelineConfig.Infos = [new TimelineCustomerInfo { Foods = [99] }];
        Level.CustomerMgr.ResetByGame();
        Assert.True(Host.RunUntil(static () => Level.GameUICtr.IsGameEnd, 60 * 100));
    }

    private void Begin(int level, BoostTypeEnum boost)
    {
        Play($"reach {level}");
        Enter(level);
        Level.TimelineConfig.Infos = [.. Level.TimelineConfig.Infos.Take(5)];
        Events.Dispatch<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>(GameEventConst.C_GameReset, [], [boost]);
        Assert.True(Host.RunUntil(static () => !Game.IsPause, 60));
    }

    private void GiveCake()
    {
        GiveBoost(BoostTypeEnum.E_BigFood, 1);
        Play("tap GameUI/CakeButton2");
    }
}

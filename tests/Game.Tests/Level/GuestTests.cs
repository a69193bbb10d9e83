/*
 * Checks how guests arrive, wait, are served and leave. The pace rules are asked directly; the
 * other tests enter a level, wait for guests and then arrange a situation by hand. ResetPatience
 * takes the seconds already waited, so a larger number leaves less patience. Serving has two
 * steps: the dish's place goes into FreezedOrderFoodIndexList, then ProvideFood delivers it. A
 * shortened guest list is followed by StartOver, which sends the reset event.
 */
using System.Globalization;
using Quillo.Engine.Drawing;
using Quillo.Engine.Tests;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Tests.Level;

public sealed class GuestTests : PlayedLevelTest
{
    private static readonly IReadOnlyList<BoostTypeEnum> NoBoosts = [];

    /// <summary>
    /// PromptLocation divides the guests into stages, and a ratio of 0 means no gap at all. Guest 5
    /// is in the first stage and gets 1. Guests 10 and 13 open the second as a crowd with 0, and
    /// guest 15 gets its ratio, 0.8. From 20 on it is the same: 0 for guest 22, 0.6 for guest 25. A
    /// single ratio makes no crowds, and an empty list counts as 1.
    /// </summary>
    [Theory]
    [InlineData("10 20", "1 0.8 0.6", 5, 1)]
    [InlineData("10 20", "1 0.8 0.6", 10, 0)]
    [InlineData("10 20", "1 0.8 0.6", 13, 0)]
    [InlineData("10 20", "1 0.8 0.6", 15, 0.8f)]
    [InlineData("10 20", "1 0.8 0.6", 22, 0)]
    [InlineData("10 20", "1 0.8 0.6", 25, 0.6f)]
    [InlineData("10 20", "1", 25, 1)]
    [InlineData("10 20", "", 11, 1)]
    public void Guests_come_in_crowds_and_then_faster(string stages, string gaps, int guest, float ratio)
    {
        var rules = new CopyConfig { PromptLocation = Whole(stages), CustomerGapTime = Numbers(gaps) };
        Assert.Equal(ratio, GuestPace.GetGapRatio(rules, guest));
    }

    /// <summary>
    /// A stage begins with the listed guest: guest 4 still has 30 seconds, guest 5 has 20. Guest 12
    /// is past three stage numbers, but there are two values, so the last one, 20, holds. An empty
    /// list falls back to the default of 40.
    /// </summary>
    [Theory]
    [InlineData("5", "30 20", 4, 30)]
    [InlineData("5", "30 20", 5, 20)]
    [InlineData("5 8 9", "30 20", 12, 20)]
    [InlineData("5", "", 7, 40)]
    public void Later_guests_may_have_less_patience(string stages, string patience, int guest, int seconds)
    {
        var rules = new CopyConfig { PromptLocation = Whole(stages), PatientTime = Whole(patience), OverlappedDefaultPatience = 40 };
        Assert.Equal(seconds, GuestPace.GetPatience(rules, guest));
    }

    [Fact]
    public void Guests_come_at_the_same_pace_however_often_a_level_is_tried()
    {
        Enter(1011);
        Level.CopyConfig.CustomerGapTime = [0.5f];
        // Read before the first reset, as the measure for all three attempts. If the ratio were
        // applied to the stored time again and again, the second attempt would give a quarter
        // instead of half.
        var gap = Level.TimelineConfig.Infos[1].Time;
        for (var attempt = 0; attempt < 3; attempt++)
        {
            StartOver();
            WaitForGuests(2);
            Assert.Equal(gap / 2, Level.CustomerMgr.Customers[1].TimelineInfo.Time);
        }
    }

    [Fact]
    public void Four_guests_are_here_at_most_and_the_next_comes_as_soon_as_one_leaves()
    {
        Enter(1101);
        WaitForGuests(4);
        var left = Level.CustomerMgr.GetLeftCustomerCount();
        // Steps frame by frame until the count falls, with four guests seated all the while. Two
        // frames later there must be four again, so the free seat was filled at once.
        while (Level.CustomerMgr.GetLeftCustomerCount() == left)
        {
            Assert.Equal(4, Level.CustomerMgr.GetCustomerCountOnScreen());
            Host.Step();
        }

        Host.Run(2);
        Assert.Equal((4, left - 1), (Level.CustomerMgr.GetCustomerCountOnScreen(), Level.CustomerMgr.GetLeftCustomerCount()));
    }

    [Fact]
    public void In_a_timed_level_guests_never_run_out()
    {
        Enter(1043);
        // Two entries cannot fill four seats, so four guests on screen within 2400 frames show
        // that more are added beyond the list.
        Level.TimelineConfig.Infos = [.. Level.TimelineConfig.Infos.Take(2)];
        StartOver();
        Assert.True(Host.RunUntil(static () => Level.CustomerMgr.GetCustomerCountOnScreen() == 4, 60 * 40));
        Assert.InRange(Level.CustomerMgr.GetLeftCustomerCount(), 4, 6);
    }

    [Fact]
    public void A_dish_goes_to_the_least_patient_guest_who_wants_it()
    {
        Enter(1011);
        WaitForGuests(3);
        var burger = Seated[0].TimelineInfo.Foods[0];
        // One guest has waited 1 second and two have waited 5. Of these two the later seat wins,
        // until place 0 of its order is reserved and Seated[1] gets the dish instead. Nobody has
        // ordered food 110, hence null.
        Seated[0].ResetPatience(1);
        Seated[1].ResetPatience(5);
        Seated[2].ResetPatience(5);
        Assert.Same(Seated[2], Level.CustomerMgr.GetMatchOrderByFoodId(burger)!.Item1);
        Seated[2].OrderController.FreezedOrderFoodIndexList.Add(0);
        Assert.Same(Seated[1], Level.CustomerMgr.GetMatchOrderByFoodId(burger)!.Item1);
        Assert.Null(Level.CustomerMgr.GetMatchOrderByFoodId(110));
    }

    [Fact]
    public void Dishes_give_patience_back_and_a_complete_order_is_paid_once()
    {
        Enter(1011);
        var burger = Level.TimelineConfig.Infos[0].Foods[0];
        Level.TimelineConfig.Infos = [new TimelineCustomerInfo { Foods = [burger, burger, burger] }];
        StartOver();
        WaitForGuests(1);
        var guest = Seated[0];
        var order = guest.OrderController;
        guest.ResetPatience(20);
        Reserve(0);
        guest.ProvideFood(burger, 0);
        // 20 seconds waited, less 6 given back for the first of three dishes, makes 14. The next
        // burger belongs to place 1, and a food that was not ordered gives -1.
        Assert.Equal(guest.MaxPatientTime - 14, guest.PatientTime, 0.01f);
        Assert.Equal((1, -1), (order.GetFoodIndex(burger), order.GetFoodIndex(110)));

        Reserve(1);
        Reserve(2);
        // With the remaining places reserved, patience stands still for these two seconds although
        // nothing has been delivered yet.
        Wait(2);
        Assert.Equal(guest.MaxPatientTime - 14, guest.PatientTime, 0.01f);
        guest.ProvideFood(burger, 1);
        guest.ProvideFood(burger, 2);
        Assert.Equal((1, 3, guest.CurrentProcess), (Result.ServeCustomerCount, Result.ServeFoodCountMap["burger"], Result.TotalPatience));
        // The finished order stays visible for about two seconds: still there after 1.9, gone
        // after 2.1.
        Wait(1.9f);
        Assert.True(order.IsShow);
        Wait(0.2f);
        Assert.False(order.IsShow);
        Wait(3);
        Assert.Equal(CustomerStateEnum.E_Exit, guest.State);

        void Reserve(int place) => order.FreezedOrderFoodIndexList.Add(place);
    }

    /// <summary>
    /// Of the rules tried here, 3 and 4 lose the level when a guest walks out, and the game pauses.
    /// Under 0 and 1 play goes on with one guest fewer.
    /// </summary>
    [Theory]
    [InlineData(0, GameFailedTypeEnum.E_None)]
    [InlineData(1, GameFailedTypeEnum.E_None)]
    [InlineData(3, GameFailedTypeEnum.E_Leave)]
    [InlineData(4, GameFailedTypeEnum.E_Leave)]
    public void A_guest_who_waits_in_vain_leaves_and_some_levels_are_lost_by_it(int rule, GameFailedTypeEnum mistake)
    {
        Enter(1012);
        Level.CopyConfig.LevelFailType = rule;
        WaitForGuests(2);
        var left = Level.CustomerMgr.GetLeftCustomerCount();
        Seated[0].ResetPatience(Seated[0].MaxPatientTime - 0.1f);
        Wait(1);
        Assert.Equal((mistake, mistake != 0), (Result.TriggeredFailedType, Game.IsPause));
        if (mistake == 0)
            Assert.Equal(left - 1, Level.CustomerMgr.GetLeftCustomerCount());
    }

    [Fact]
    public void Cupcakes_go_to_impatient_guests_by_themselves_and_cake_to_all()
    {
        Play("reach 1071");
        Enter(1071);
        GiveBoost(BoostTypeEnum.E_SmallFood, 2);
        GiveBoost(BoostTypeEnum.E_BigFood, 1);
        // No guest is seated yet, so this tap must not use up the cake.
        Play("tap GameUI/CakeButton2");
        Assert.Equal(1, GameHelper.GetBoostCount(BoostTypeEnum.E_BigFood));
        WaitForGuests(2);

        // Nobody has told what they do.
        Play("guides on");
        // With 60 percent of the time waited, 40 is left, low enough for a cupcake. Still both
        // stay in stock until guide 11 is saved.
        Seated[1].ResetPatience(Seated[1].MaxPatientTime * 0.6f);
        Wait(0.2f);
        Assert.Equal(2, GameHelper.GetBoostCount(BoostTypeEnum.E_SmallFood));

        GameHelper.SaveGameGuide(11, value: true);
        Wait(1.2f);
        Assert.True(Seated[1].CurrentProcess > 0.95f);
        Assert.Equal(1, GameHelper.GetBoostCount(BoostTypeEnum.E_SmallFood));

        Seated[0].ResetPatience(10);
        Play("tap GameUI/CakeButton2");
        Wait(2.2f);
        Wait(2);
        Assert.All(Seated.Take(2), static guest => Assert.Equal(guest.MaxPatientTime, guest.PatientTime));
        Assert.Equal(0, GameHelper.GetBoostCount(BoostTypeEnum.E_BigFood));
    }

    /// <summary>From guest to guest, each who has less patience than the ones before gets one.</summary>
    [Theory]
    [InlineData("0.4 0.3 0.45 0.2", "yes yes no yes")]
    [InlineData("0.2 0.3 0.4 0.6", "yes no no no")]
    public void Endless_cupcakes_need_no_tap(string patience, string gets)
    {
        Enter(1101);
        Events.Dispatch<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>(
            GameEventConst.C_GameReset, [], [BoostTypeEnum.E_InfinityMagicCandy]);
        Assert.True(Host.RunUntil(static () => !Game.IsPause, 60));
        Level.CustomerMgr.ForceProduceCustomer(4);
        // The texts give the share that is left, ResetPatience wants the time waited, hence 1
        // minus the ratio. In the first row 0.4 sets the mark, 0.3 is below it, 0.45 is not, and
        // 0.2 is below 0.3.
        foreach (var (guest, ratio) in Seated.Zip(Numbers(patience)))
            guest.ResetPatience(guest.MaxPatientTime * (1 - ratio));
        Host.Step();
        Assert.Equal(gets, string.Join(' ', Seated.Select(static guest => guest.IsSmallFoodNow ? "yes" : "no")));
    }

    [Fact]
    public void Guests_who_wait_leave_no_garbage()
    {
        Enter(1101);
        WaitForGuests(4);
        Wait(1);
        Assert.Equal(0, Allocations.OfEach(() => Host.Step()));
    }

    [Fact]
    public void No_figure_keeps_a_guest_for_ever()
    {
        Enter(1011);
        WaitForGuests(1);
        var ended = 0;
        // No frame runs between these calls, so both callbacks must come from within PlayAction,
        // also when an angry figure is asked to be angry again.
        Seated[0].Avatar!.PlayAction("handstand", () => ended++);
        Seated[0].Avatar!.PlayAction("angry");
        Seated[0].Avatar!.PlayAction("angry", () => ended++);
        Assert.Equal(2, ended);
    }

    [Theory]
    [InlineData(0.61f, "eyes-open mouth-smile")]
    [InlineData(0.59f, "eyes-half mouth-flat")]
    [InlineData(0.34f, "eyes-worried mouth-worried")]
    [InlineData(0.14f, "eyes-angry mouth-shout")]
    public void Faces_show_how_much_patience_is_left(float patience, string face)
    {
        Enter(1011);
        WaitForGuests(1);
        Wait(1);
        Seated[0].ResetPatience(Seated[0].MaxPatientTime * (1 - patience));
        Wait(0.2f);
        Assert.Equal(face, FaceOf(Seated[0]));
    }

    [Fact]
    public void Whoever_was_served_leaves_with_joy_and_who_waited_in_vain_in_tears()
    {
        Enter(1012);
        WaitForGuests(2);
        var (served, left) = (Seated[0], Seated[1]);
        served.OrderController.FreezedOrderFoodIndexList.Add(0);
        served.ProvideFood(served.TimelineInfo.Foods[0], 0);
        Wait(0.2f);
        Assert.Equal("eyes-joy mouth-delighted", FaceOf(served));
        left.ResetPatience(left.MaxPatientTime - 0.1f);
        Wait(0.5f);
        Assert.Equal("eyes-sad mouth-sad", FaceOf(left));
    }

    [Fact]
    public void Regulars_come_three_times_as_often_as_others()
    {
        Enter(1011);
        WaitForGuests(1);
        var avatars = Manager<AvatarConfig>.Instance;
        Assert.Contains(avatars.RandomGetName([.. AvatarConfig.Names], Level, Seated[0]), AvatarConfig.Names);
        // Makes the draw above not count. The 26 expected entries are 20 names once and three
        // regulars twice more, and 26 draws must use up exactly these, in whatever order.
        avatars.ResetRandomNames();
        string[] regulars = ["nana", "dino", "hero"];
        Assert.Equal(
            AvatarConfig.Names.Concat(regulars).Concat(regulars).Order(),
            Enumerable.Range(0, 26).Select(_ => avatars.RandomGetName([], Level, Seated[0])).Order());
    }

    [Fact]
    public void An_event_sends_figures_that_bring_something()
    {
        var pumpkins = new Pumpkins();
        Manager<CollectionActivities>.Instance.Add(pumpkins);
        Manager<AvatarConfig>.Instance.InitActivity("OPS_EVENT_TYPE_ENDLESS", "pumpkinman");
        Enter(1011);
        WaitForGuests(1);
        Assert.Equal("pumpkinman", Seated[0].Avatar!.AvatarName);
        Seated[0].OrderController.FreezedOrderFoodIndexList.Add(0);
        Seated[0].ProvideFood(Seated[0].TimelineInfo.Foods[0], 0);
        ActivityUtils.SaveResult(Level);
        // The bounds are the two numbers in the Expectation of Pumpkins.
        Assert.InRange(pumpkins.Score, 2, 3);
    }

    [Fact]
    public void A_figure_that_is_here_already_comes_in_place_of_the_next_guest()
    {
        Manager<CollectionActivities>.Instance.Add(new Pumpkins());
        Manager<AvatarConfig>.Instance.InitActivity("OPS_EVENT_TYPE_ENDLESS", "pumpkinman");
        Enter(1012);
        WaitForGuests(2);
        Assert.Equal("pumpkinman", Seated[0].Avatar!.AvatarName);
        Assert.Contains(Seated[1].Avatar!.AvatarName, AvatarConfig.Names);

        // From here on, only the second guest's turn is left: whoever comes next takes it, once.
        foreach (var later in Level.ShapeShiftingCustomers["OPS_EVENT_TYPE_ENDLESS"].Keys.Where(static place => place > 1).ToList())
            Level.ShapeShiftingCustomers["OPS_EVENT_TYPE_ENDLESS"].Remove(later);
        var avatars = Manager<AvatarConfig>.Instance;
        // The names handed in are those already present. While pumpkinman is among them an
        // ordinary figure comes. With nobody present the open turn is used, and the third call
        // finds it gone.
        Assert.Contains(avatars.RandomGetName(["pumpkinman"], Level, Seated[1]), AvatarConfig.Names);
        Assert.Equal("pumpkinman", avatars.RandomGetName([], Level, Seated[1]));
        Assert.Contains(avatars.RandomGetName([], Level, Seated[1]), AvatarConfig.Names);
    }

    private static string FaceOf(Customer guest)
    {
        return $"{SpriteOf("Eyes")} {SpriteOf("Mouth")}";

        string SpriteOf(string part) => guest.Avatar!.Figure.Find($"Body/{part}")!.Get<Image>()!.Sprite!.Name["CharacterAtlas/".Length..];
    }

    private static void StartOver() => Events.Dispatch(GameEventConst.C_GameReset, NoBoosts, NoBoosts);

    /// <summary>
    /// Reads a dot as the decimal sign whatever the machine's culture. An empty text gives an empty
    /// list, which the pace tests use for a table without values.
    /// </summary>
    private static float[] Numbers(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    private static int[] Whole(string text) => [.. Numbers(text).Select(number => (int)number)];

    /// <summary>Every guest is a pumpkin.</summary>
    private sealed class Pumpkins : ICollectionActivity
    {
        public int Score { get; private set; }

        public EActivityType ActivityType => EActivityType.OPS_EVENT_TYPE_ENDLESS;

        public bool IsActivityOpened => true;

        public string? AvatarSkin => null;

        public string? ArrivalSound => "sfx_pumpkinguy_show";

        public ActivityLevelProbabilityConfig GetActivityLevelProbabilityConfig(int levelId) =>
            new() { Probability = 1000, Expectation = [2, 3] };

        public void AddScoreCount(int count, int levelId) => Score += count;
    }
}

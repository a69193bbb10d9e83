/*
 * Checks what the bar above the kitchen shows during a level: clock, notices, boosts, goal and
 * rule, and how it lies between flying things and windows. The tests enter a level, change its
 * clock, guests or counters directly, let some frames pass and read the scene objects by path.
 * Expected texts are those on screen.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Windows;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.Level;

public sealed class HudTests : PlayedLevelTest
{
    private const string Top = "GameUI/TopGameUI/";

    [Fact]
    public void A_timed_level_counts_down_warns_and_ends_once_all_dishes_have_landed()
    {
        Enter(1043);
        var ends = 0;
        Events.AddListener(GameEventConst.C_GameEnd, (Action)(() => ends++));
        // Jumps close to the end instead of playing there. At 4 seconds left the warning is still
        // hidden, and a second later, at 3, it shows.
        Game.SceneTotalElapseTime = 75.5f;
        Host.Run(2);
        Assert.Equal(("4", false), (Shown(Top + "Image/NumberText"), IsShown("TimeUp")));
        Wait(1);
        Assert.Equal(("3", "Time's nearly up!"), (Shown(Top + "Image/NumberText"), Shown(Top + "TimeUp/barText")));

        // Item1 counts dishes sent off and Item2 those that have landed. While Item1 is one ahead,
        // the clock reaches 0 but the level does not end. Once both are equal, C_GameEnd comes
        // within a second, and just once.
        Level.DeskCtr.Dishes.FlyFoodCounter.Item1++;
        Wait(5);
        Assert.Equal(("0", 0), (Shown(Top + "Image/NumberText"), ends));
        Level.DeskCtr.Dishes.FlyFoodCounter.Item2++;
        Wait(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void The_last_guest_is_told_of_until_all_dishes_are_there()
    {
        Enter(1012);
        // With one guest in the list, the first is also the last. The reset makes the manager
        // start from the shortened list.
        Level.TimelineConfig.Infos = [.. Level.TimelineConfig.Infos.Take(1)];
        Level.CustomerMgr.ResetByGame();
        WaitForGuests(1);
        Assert.Equal("Last orders!", Shown(Top + "TimeUp/barText"));
        // Reserves each place of the order, from 0 to its count less one. Nothing is delivered,
        // yet the notice must go, as no dish is left to prepare.
        Seated[0].OrderController.FreezedOrderFoodIndexList.AddRange(Enumerable.Range(0, Seated[0].TimelineInfo.Foods.Count));
        Host.Run(2);
        Assert.False(IsShown("TimeUp"));
    }

    [Fact]
    public void Boosts_of_the_start_show_one_after_another()
    {
        Enter(1101);
        Events.Dispatch<IReadOnlyList<BoostTypeEnum>, IReadOnlyList<BoostTypeEnum>>(
            GameEventConst.C_GameReset, [], [BoostTypeEnum.E_AddComboTime, BoostTypeEnum.E_SupperCook, BoostTypeEnum.E_InstantCook]);
        // The first icon is there after two frames, and the others follow at most 0.2 seconds
        // apart, in the order of the boosts given.
        Host.Run(2);
        Assert.Equal(["Buff1"], Buffs());
        Wait(0.2f);
        Assert.Equal(["Buff1", "Buff3"], Buffs());
        Wait(0.2f);
        Assert.Equal(["Buff1", "Buff3", "Buff4"], Buffs());

        IEnumerable<string> Buffs() => Level.GameUICtr.Object.Find("Buff")!.Children.Where(static icon => icon.ActiveSelf).Select(static icon => icon.Name);
    }

    [Theory]
    [InlineData(1011, "targetcoin", "")]
    [InlineData(1022, "targetdish", "")]
    [InlineData(1013, "targetpraise", "")]
    [InlineData(1092, "targetcombo", "")]
    [InlineData(1023, "targetcoin", "scorch")]
    [InlineData(1033, "targetcoin", "angry")]
    [InlineData(1102, "targetdish", "throw")]
    public void The_goal_and_the_rule_of_a_level_are_seen(int level, string goal, string rule)
    {
        Enter(level);
        // The place that rewards fly to must be the very goal that is shown. ShownBelow joins the
        // names it finds, so a second visible goal would fail here too.
        Assert.Equal((goal, goal), (Level.GameUICtr.FlyGoalTS.Name, ShownBelow("Image/Slider", "target")));
        Assert.Equal(rule, ShownBelow("Image/Limit", ""));
        Assert.Equal(level != 1011, Level.GameUICtr.Object.Find("PauseButton")!.ActiveSelf);
    }

    /// <summary>The bar with the goal lies over the kitchen, and the break over both.</summary>
    [Theory]
    [InlineData(1021, "FlyCoinRoot/FlyCoin_world1(Clone)")]
    [InlineData(1022, "UIEffect/FlyDish(Clone)")]
    [InlineData(1013, "UIEffect/FlyPraise(Clone)")]
    public void What_flies_to_the_goal_is_seen_until_it_arrives_but_not_over_a_window(int level, string flying)
    {
        Enter(level);
        Play($"robot on\nuntil {flying} 3000");
        var thing = new ObjectFinder(Stage).FindShown(flying)!;
        Play("tap GameUI/PauseButton");
        var pause = Manager<UIManager>.Instance.FindWindow<PauseController>("Common")!;
        // InRange includes its bounds, so 1 is added and taken away to demand an order strictly
        // between the bar and the break.
        Assert.InRange(OrderOf(thing), OrderOf(Level.GameUICtr.Object) + 1, OrderOf(pause.Object) - 1);

        static int OrderOf(SceneObject layer) => layer.Get<Canvas>()!.Order;
    }

    /// <summary>The lesson asks for a tap on cupcakes, which the player has without end. It knows of that tap before the notice opens.</summary>
    [Fact]
    public void No_lesson_covers_the_notice_that_cupcakes_are_free()
    {
        Play("""
            reach 1041
            level 1041 10
            guides on
            until GameUI/TopGameUI
            follow 60 notice/ButtonObject
            gone GuideOverlay/Mask 5
            tap ButtonObject/RetryButton
            gone Notice
            """);
        Assert.False(Game.IsPause);
    }

    /// <summary>
    /// A path that does not exist also counts as not shown, because null fails the pattern.
    /// </summary>
    private static bool IsShown(string path) => Level.GameUICtr.Object.Find("TopGameUI/" + path) is { ActiveInTree: true };

    private static string ShownBelow(string path, string beginning) => string.Join(' ', Level.GameUICtr.Object.Find("TopGameUI/" + path)!.Children
        .Where(child => child.ActiveSelf && child.Name.StartsWith(beginning, StringComparison.Ordinal))
        .Select(static child => child.Name));
}

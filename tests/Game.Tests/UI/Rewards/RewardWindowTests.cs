/*
 * Follows rewards from the reward windows to the currency bar. Grant pays the wallets first, Show
 * opens the window, Collect taps its button, and icons then carry the amounts to counters that
 * have held back until they land. Shown reads the three counters as one text, and _claimed counts
 * the window's callback. The tests disturb this path by closing early, spending meanwhile or
 * opening another window, and expect the counters to end on what the wallets hold.
 */
using Quillo.Engine.Text;
using Quillo.Game.Ads.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.UI.Rewards;

/// <summary>Rewards of coins, gems and energy on their way into the currency bar.</summary>
public sealed class RewardWindowTests : HomeTest
{
    private const int Gems = 101;
    private const int Coins = 102;
    private const int Energy = 103;
    private const int FoodStreetEnergy = 106;
    private const int Cupcakes = 6;

    /// <summary>
    /// Added to the starting 1,000 coins, 50 gems and 3 energy, these give the "1,500 70 5/5" that
    /// most tests end on.
    /// </summary>
    private static readonly (int Id, int Amount)[] Rewards = [(Coins, 500), (Gems, 20), (Energy, 2)];

    private int _claimed;
    /// <summary>
    /// Run by the callback that Show hands to the window, after _claimed is raised; null means that
    /// nothing follows.
    /// </summary>
    private Action? _next;

    public RewardWindowTests()
    {
        Play("""
            reach 1021
            set 1001 1000
            set 1002 50
            set 1003 3
            wait 60
            """);
        Assert.Equal("1,000 50 3/5", Shown());
    }

    [Fact]
    public void Counters_wait_for_the_icons_and_end_on_what_the_wallets_hold()
    {
        Collect(Rewards);
        // The wallets already hold the rewards here; the bar must not give that away before the
        // icons arrive.
        Assert.Equal("1,000 50 3/5", Shown());

        Host.Run(20);
        // Three rewards fly with nine icons in all.
        Assert.Equal(9, EffectManager.EffectRoot.Children.Count);
        Assert.Equal("1,000 50 3/5", Shown());

        Assert.True(Host.RunUntil(() => Shown() != "1,000 50 3/5", 60));
        Host.Run(12);
        // Twelve frames after the first change the coins must be on their way, strictly between
        // 1,000 and 1,500, and not jump to the end.
        Assert.InRange(int.Parse(Shown().Split(' ')[0].Replace(",", "")), 1001, 1499);

        Assert.True(Host.RunUntil(() => _claimed == 1, 200));
        // Checked in the frame of the callback: the counters have to be finished by then, not some
        // time after.
        Assert.Equal("1,500 70 5/5", Shown());
        Host.Run(120);
        Assert.Equal((1, "1,500 70 5/5"), (_claimed, Shown()));
        Assert.Empty(EffectManager.EffectRoot.Children);
    }

    /// <summary>
    /// Frames between the tap and the forced closing, from before any icon flies to well into the
    /// landing.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    [InlineData(50)]
    [InlineData(90)]
    public void Closing_half_way_changes_neither_the_end_nor_the_callback(int frames)
    {
        Collect(Rewards);
        Host.Run(frames);
        Windows.CloseWindow(UINameConst.UIPublicRewardBest, destroy: true);
        Host.Run(120);
        Assert.Equal((1, "1,500 70 5/5"), (_claimed, Shown()));
    }

    /// <summary>A next step that closed the window used to run again and again, until the program ended.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_comes_next_runs_once_and_may_close_the_window_or_open_it_again(bool opensAgain)
    {
        _next = () =>
        {
            // Closing comes while _next is still set. If it ran the callback a second time, _next
            // would run again and _claimed would pass 1.
            Windows.CloseWindow(UINameConst.UIPublicRewardBest, destroy: !opensAgain);
            _next = null;
            if (opensAgain)
                Show([(Cupcakes, 1)]);
        };
        Collect(Rewards);
        Host.Run(200);
        Assert.Equal(1, _claimed);
        Assert.Equal(opensAgain, Windows.GetOpenedWindow<UIPublicRewardBestController>() is { IsOpen: true });
    }

    [Fact]
    public void Energy_counts_up_when_it_lands()
    {
        Play("set 1003 0");
        Collect([(Energy, 4)]);
        var shown = new List<string>();
        for (var frame = 0; frame < 200; frame++)
        {
            Host.Step();
            // Collects each text that ends in /5 the first time it appears, so the list gives the
            // order of the values. A jump from nothing to 4/5 would leave the steps between
            // missing.
            if (Shown().Split(' ')[2] is var energy && energy.EndsWith("/5", StringComparison.Ordinal) && !shown.Contains(energy))
                shown.Add(energy);
        }

        Assert.Equal(["1/5", "2/5", "3/5", "4/5"], shown);
    }

    [Fact]
    public void Energy_of_the_food_street_flies_too()
    {
        Collect([(FoodStreetEnergy, 4)]);
        Host.Run(20);
        // Its icons fly, but the bar has no counter for this energy and stays as it was.
        Assert.Equal((3, "1,000 50 3/5"), (EffectManager.EffectRoot.Children.Count, Shown()));
    }

    [Fact]
    public void What_is_spent_meanwhile_stays_spent()
    {
        Collect(Rewards);
        Host.Run(20);
        Manager<CoinModel>.Instance.CostCoin(300, new ItemChangeReasonArgs(ItemChangeReason.Debug));
        Host.Run(200);
        // 1,000 + 500 - 300 = 1,200. The icons still in the air must not count up to the 1,500
        // that held when they started.
        Assert.Equal("1,200 70 5/5", Shown());
    }

    [Fact]
    public void The_back_key_collects()
    {
        // Show and not Collect, since the back key takes the place of the tap.
        Show(Rewards);
        Windows.Back();
        Host.Run(200);
        Assert.Equal((1, "1,500 70 5/5"), (_claimed, Shown()));
    }

    [Fact]
    public void Things_without_a_counter_are_collected_at_once()
    {
        Collect([(Cupcakes, 3)]);
        // Three frames are too few for a flight, so the callback cannot have waited for one.
        Host.Run(3);
        Assert.Equal(1, _claimed);
    }

    [Fact]
    public void A_gift_opens_before_the_rewards_and_takes_no_touch()
    {
        UIPublicRewardController.Show(Data(Rewards), () => _claimed++);
        Assert.True(Stage.Pointer.Locks.AreHeld);
        // The gift plays for 78 to 81 frames before the rewards window opens. Touch is locked from
        // the call on and has to be free again once that window is there.
        Host.Run(77);
        Assert.Null(Windows.GetOpenedWindow<UIPublicRewardBestController>());
        Host.Run(4);
        Assert.NotNull(Windows.GetOpenedWindow<UIPublicRewardBestController>());
        Assert.False(Stage.Pointer.Locks.AreHeld);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_list_of_rewards_flies_when_it_closes_whoever_closes_it(bool byAnotherWindow)
    {
        Grant(Rewards);
        // Counted once for each of the three rewards that arrives, unlike _claimed, which belongs
        // to the window's own button.
        var landed = 0;
        CommonGetRewardController.Open(Rewards.ToDictionary(reward => reward.Id, reward => reward.Amount), () => _claimed++, () => landed++);
        Play("wait 40");
        if (byAnotherWindow)
            Windows.OpenCookingWindow("Common/Notice3", UIWindowType.Normal);
        else
            Play("tap CommonGetReward/Button");
        Play("wait 14");
        // Shortly after the closing nothing has landed. The tap has given its callback by now; a
        // window that pushes the list aside has not.
        Assert.Equal((byAnotherWindow ? 0 : 1, 0, "1,000 50 3/5"), (_claimed, landed, Shown()));
        Host.Run(150);
        Assert.Equal((3, "1,500 70 5/5"), (landed, Shown()));
    }

    private static RewardWindowData Data((int Id, int Amount)[] rewards) =>
        new(RewardViewType.Best, [.. rewards.Select(reward => new FlyAnimationData(reward.Id, reward.Amount))]);

    /// <summary>Features grant first, and then show it.</summary>
    private static void Grant((int Id, int Amount)[] rewards)
    {
        foreach (var (id, amount) in rewards)
            CommonUtils.AddRewardById(id, amount, new ItemChangeReasonArgs(ItemChangeReason.Debug));
    }

    /// <summary>
    /// Waits sixty frames at the end, so the window has come in before a test taps it or presses
    /// back.
    /// </summary>
    private void Show((int Id, int Amount)[] rewards)
    {
        Grant(rewards);
        Windows.OpenHomeWindow<UIPublicRewardController>(UINameConst.UIPublicRewardBest, window => window.Prepare(Data(rewards), () =>
        {
            _claimed++;
            _next?.Invoke();
        }));
        Host.Run(60);
    }

    private void Collect((int Id, int Amount)[] rewards)
    {
        Show(rewards);
        Play("tap UIPublicRewardBest/BtnGroup/ConfirmButton");
    }

    /// <summary>The texts of the currency bar: coins, gems and energy.</summary>
    private static string Shown()
    {
        var bar = Windows.GetOpenedWindowByPath<UIWindow>(UINameConst.UICurrencyGroup)!.Object;
        return string.Join(' ', new[]
        {
            "CoinButton/CoinBackground/CoinCountText",
            "DiamondButton/DiamondBackground/DiamondsText",
            "EnergyButton/EnergyBackground/EnergyCountText",
        }.Select(path => bar.Find(path)!.Get<Label>()!.Text));
    }
}

using Quillo.Engine.Text;
using Quillo.Game.Analytics;
using Quillo.Game.UI;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.Tests.UI.Rewards;

/// <summary>Rewards of coins, gems and energy on their way into the currency bar.</summary>
public sealed class RewardWindowTests : HomeTest
{
    private const int Gems = 101;
    private const int Coins = 102;
    private const int Energy = 103;
    private const int Cupcakes = 6;

    private static readonly (int Id, int Amount)[] Rewards = [(Coins, 500), (Gems, 20), (Energy, 2)];

    private int _claimed;

    public RewardWindowTests()
    {
        Play("""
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
        Assert.Equal("1,000 50 3/5", Shown());

        Host.Run(20);
        Assert.Equal(9, EffectManager.EffectRoot.Children.Count);
        Assert.Equal("1,000 50 3/5", Shown());

        Assert.True(Host.RunUntil(() => Shown() != "1,000 50 3/5", 60));
        Host.Run(12);
        Assert.InRange(int.Parse(Shown().Split(' ')[0].Replace(",", "")), 1001, 1499);

        Assert.True(Host.RunUntil(() => _claimed == 1, 200));
        Assert.Equal("1,500 70 5/5", Shown());
        Host.Run(120);
        Assert.Equal((1, "1,500 70 5/5"), (_claimed, Shown()));
        Assert.Empty(EffectManager.EffectRoot.Children);
    }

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

    [Fact]
    public void What_is_spent_meanwhile_stays_spent()
    {
        Collect(Rewards);
        Host.Run(20);
        Manager<CoinModel>.Instance.CostCoin(300, new ItemChangeReasonArgs(ItemChangeReason.Debug));
        Host.Run(200);
        Assert.Equal("1,200 70 5/5", Shown());
    }

    [Fact]
    public void The_back_key_collects()
    {
        Show(Rewards);
        Windows.Back();
        Host.Run(200);
        Assert.Equal((1, "1,500 70 5/5"), (_claimed, Shown()));
    }

    [Fact]
    public void Things_without_a_counter_are_collected_at_once()
    {
        Collect([(Cupcakes, 3)]);
        Host.Run(3);
        Assert.Equal(1, _claimed);
    }

    [Fact]
    public void A_gift_opens_before_the_rewards_and_takes_no_touch()
    {
        UIPublicRewardController.Show(Data(Rewards), () => _claimed++);
        Assert.True(Stage.Pointer.Locks.AreHeld);
        Host.Run(77);
        Assert.Null(Windows.GetOpenedWindow<UIPublicRewardBestController>());
        Host.Run(4);
        Assert.NotNull(Windows.GetOpenedWindow<UIPublicRewardBestController>());
        Assert.False(Stage.Pointer.Locks.AreHeld);
    }

    [Fact]
    public void The_list_of_rewards_flies_when_it_closes()
    {
        Grant(Rewards);
        var landed = 0;
        CommonGetRewardController.Open(Rewards.ToDictionary(reward => reward.Id, reward => reward.Amount), () => _claimed++, () => landed++);
        Play("""
            wait 40
            tap CommonGetReward/Button
            wait 14
            """);
        Assert.Equal((1, 0, "1,000 50 3/5"), (_claimed, landed, Shown()));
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

    private void Show((int Id, int Amount)[] rewards)
    {
        Grant(rewards);
        Windows.OpenHomeWindow(UINameConst.UIPublicRewardBest, Data(rewards), (Action)(() => _claimed++));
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

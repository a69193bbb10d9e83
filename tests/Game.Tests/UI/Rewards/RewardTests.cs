/*
 * Checks how reward texts are read, how a reward id is paid into its wallet and reported, and how
 * spending is sorted into tiers. The constructor writes a small set of tables and then loads them;
 * the order matters, since InitConfigs has to find them written. Payments go through CommonUtils
 * and are read back with GetRewardById and from the purchase log.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Tests.UI.Rewards;

public sealed class RewardTests : GameTest
{
    private static readonly ItemChangeReasonArgs Reason = new(ItemChangeReason.Iap);

    public RewardTests()
    {
        Write(new GameTables
        {
            GlobalConfigs = [new GlobalConfig { MaxUserEnergy = 5 }],
            BoostConfigs = [.. Enumerable.Range(1, 10).Select(id => new BoostConfig { Id = id })],
            RewardsConfigs =
            [
                .. Enum.GetValues<RewardType>().Select(type => new RewardsConfig { Id = 100 + (int)type, Type = (int)type, BoostId = 6, Name = "thing_1" }),
                new RewardsConfig { Id = 200, Type = (int)RewardType.Coin, Name = "coins" },
            ],
        });
        Manager<GameConfigManager>.Instance.InitConfigs();
    }

    /// <summary>
    /// Parts are split by # and hold an id and an amount. Given two amounts, the smaller counts
    /// here in either order; a repeated id keeps its last amount. An unknown id, a part without an
    /// amount and a part with four fields are passed over, so the last row leaves 103:4.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("103,5#101,7", "103:5 101:7")]
    [InlineData("101,5,3#102,3,5", "101:3 102:3")]
    [InlineData("101,5#101,9", "101:9")]
    [InlineData("999,5#101#102,1,2,3#103,4", "103:4")]
    public void What_a_text_promises_can_be_paid(string text, string rewards)
    {
        var read = CommonUtils.RewardStringToData(text);
        Assert.Equal(rewards, string.Join(' ', read.Select(static reward => $"{reward.Id}:{reward.Count}")));
        CommonUtils.AddRewards(read, Reason);
        Assert.All(read, static reward => Assert.Equal(reward.Count, CommonUtils.GetRewardById(reward.Id)));
    }

    /// <summary>
    /// An empty part after a closing # or an amount that is no number refuses the whole text,
    /// unlike the parts that are merely skipped.
    /// </summary>
    [Theory]
    [InlineData("101,5#")]
    [InlineData("101,many")]
    public void A_broken_reward_text_grants_nothing_at_all(string text) =>
        Assert.Throws<FormatException>(() => CommonUtils.RewardStringToData(text));

    /// <summary>
    /// The timed kinds take seconds and hold milliseconds: 600 becomes 600_000. Energy reaches 7
    /// although MaxUserEnergy is 5, so a reward may go over the limit. Id 200 pays nothing, and for
    /// it and for 101 the last log entry has the amount 0.
    /// </summary>
    [Theory]
    [InlineData(101, 7, 7, Item.Diamond, 0)]
    [InlineData(102, 7, 7, Item.Coin, 7)]
    [InlineData(103, 7, 7, Item.Energy, 7)]
    [InlineData(104, 600, 600_000, Item.EnergyInfinite, 600_000)]
    [InlineData(105, 7, 7, Item.Boost, 7)]
    [InlineData(106, 7, 7, Item.Fsenergy, 7)]
    [InlineData(107, 600, 600_000, Item.Fsenergyinfinite, 600_000)]
    [InlineData(108, 7, 7, Item.Star, 7)]
    [InlineData(109, 7, 7, Item.Fsstar, 7)]
    [InlineData(110, 7, 7, Item.Fscrepe, 7)]
    [InlineData(200, 7, 0, Item.Diamond, 0)]
    public void Each_kind_of_reward_reaches_its_wallet_and_is_reported(int id, int amount, int held, Item item, long reported)
    {
        Stage.Time.StartWallClockAt(new DateTimeOffset(2026, 5, 1, 9, 0, 0, TimeSpan.Zero));
        var purchase = new BIIAPExtra { ProductId = "bundle_1" };
        CommonUtils.AddRewardById(id, amount, Reason, purchase);
        Assert.Equal(held, CommonUtils.GetRewardById(id));
        var last = Manager<GameEventLog>.Instance.Purchases.Last();
        // A boost also reports which one it was, the 6 from its table entry; other kinds leave
        // that field empty.
        Assert.Equal((item, reported, item == Item.Boost ? "6" : ""), (last.Item, last.Amount, last.Data3));
    }

    /// <summary>
    /// Limits belong to the higher tier: 199 cents give 5, 499 give 10 and 4999 give 20, while one
    /// cent less stays below.
    /// </summary>
    [Theory]
    [InlineData(198, 0)]
    [InlineData(199, 5)]
    [InlineData(498, 5)]
    [InlineData(499, 10)]
    [InlineData(4998, 10)]
    [InlineData(4999, 20)]
    public void Players_are_sorted_by_what_they_have_paid(int cents, int tier)
    {
        Save<StorageCommon>().RevenueUSDCents = (ulong)cents;
        Assert.Equal(tier, CommonUtils.GetPaymentCap());
    }
}

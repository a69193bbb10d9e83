using Quillo.Engine.Text;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Offers.Pobing;

/// <summary>An elephant with a bowl of gems.</summary>
public sealed class BigPrizePackController() : PobingWindow("Root", "CloseButton", "CheckButton")
{
    public const string Path = "Common/BigPrizePack";

    public override PobingBase Pack => Manager<PobingManager>.Instance.ExclusivePack;

    protected override void Fill()
    {
        base.Fill();
        var goods = Pack.GetRewardGoods();
        GetItem<Label>(Root + "/Reward/NumText")!.Text = Utils.FormatNumber(goods.Where(static reward => RewardsConfig.IsType(reward.RewardId, RewardType.Gem)).Sum(static reward => reward.Count));
        ShowGoods([.. goods.Where(static reward => !RewardsConfig.IsType(reward.RewardId, RewardType.Gem))], "goods/reward1", "goods/reward2", "goods/reward3", "goods/reward4");
    }
}

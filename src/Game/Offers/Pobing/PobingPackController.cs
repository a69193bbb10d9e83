namespace Quillo.Game.Offers.Pobing;

/// <summary>Goods in ice, which melts while the offer runs.</summary>
public sealed class PobingPackController() : PobingWindow("SpecialOffer", "close", "Button")
{
    public const string Path = "Common/PobingPack";

    public override PobingBase Pack => Manager<PobingManager>.Instance.LimitBuyPack;

    protected override void Fill()
    {
        base.Fill();
        ShowGoods(Pack.GetRewardGoods(), "reward1", "goods/reward2", "goods/reward3", "goods/reward4");
    }
}

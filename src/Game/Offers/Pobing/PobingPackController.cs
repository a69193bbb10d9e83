using System.Numerics;

namespace Quillo.Game.Offers.Pobing;

/// <summary>Goods in ice, which melts while the offer runs.</summary>
public sealed class PobingPackController() : PobingWindow("SpecialOffer", "close", "Button")
{
    public const string Path = "Common/PobingPack";

    /// <summary>So much of the ice is gone when the offer ends.</summary>
    private const float MostMelted = 0.3f;

    private static readonly string[] Blocks = ["reward1", "goods/reward2", "goods/reward3", "goods/reward4"];

    public override PobingBase Pack => Manager<PobingManager>.Instance.LimitBuyPack;

    protected override void Fill()
    {
        base.Fill();
        ShowGoods(Pack.GetRewardGoods(), Blocks[0], Blocks[1..]);
        var melted = 1 - Math.Clamp((float)Pack.SecondsLeft / Math.Max(1, Pack.Config?.Duration ?? 1), 0, 1);
        foreach (var block in Blocks)
        {
            GetItem($"{Root}/{block}/Ice")!.Transform.Scale = new Vector2(1 - (MostMelted * melted));
            GetItem($"{Root}/{block}/Puddle")!.Transform.Scale = new Vector2(1 + (MostMelted * melted));
        }
    }
}

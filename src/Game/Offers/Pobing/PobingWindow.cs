namespace Quillo.Game.Offers.Pobing;

/// <summary>Offers one of the packs that are there for a few hours.</summary>
public abstract class PobingWindow(string root, string closeButton, string buyButton) : OfferWindow(root, closeButton, buyButton)
{
    public abstract PobingBase Pack { get; }

    protected override long? SecondsLeft => Pack.SecondsLeft;

    protected override void Fill()
    {
        if (Pack.Config is { } pack)
            ShowPrice(Pack.GetCurPrice(), OfferPrices.Usual(pack.OriginPrice), "−" + pack.Discount);
    }

    protected override void Buy() => Pack.Purchase();
}

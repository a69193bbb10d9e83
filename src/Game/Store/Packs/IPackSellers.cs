using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Store;

namespace Quillo.Game.Store.Packs;

/// <summary>All who sell packs by the store's till.</summary>
public interface IPackSellers
{
    /// <summary>No level runs that a window would interrupt.</summary>
    bool CanServe { get; }

    /// <summary>Whoever knows what is in a <see cref="ProductKind"/>; null for nobody.</summary>
    IPackSeller? Find(int productType);

    /// <summary>Hands over the pack that brings guests into a level. False when nobody knows the product.</summary>
    bool GiveMoreGuests(ShopConfig product, BIIAPExtra purchase);

    /// <summary>The player leaves the store: there may be a last offer.</summary>
    /// <param name="closed">Runs when they are done with it, or at once.</param>
    void OfferLast(Action closed);
}

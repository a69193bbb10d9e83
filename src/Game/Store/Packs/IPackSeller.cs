using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Store;

namespace Quillo.Game.Store.Packs;

/// <summary>
/// An offer whose packs are bought for money. The store takes the money and hands the goods over, once for each payment;
/// the offer only says what was in the pack, and hears when the player has it.
/// </summary>
public interface IPackSeller
{
    /// <summary>What the player gets for a payment; null while nobody can tell, and then it waits in the save.</summary>
    /// <param name="product">What was paid.</param>
    /// <param name="promise">What the offer gave along with the purchase; empty when the device has forgotten it.</param>
    PaidPack? Find(ShopConfig product, string promise);

    /// <summary>Where the goods come from, for the record; null for any purchase.</summary>
    ItemChangeReasonArgs? ReasonOf(ShopConfig product, PaidPack pack) => null;

    /// <summary>The goods are the player's, and are saved together with whatever is counted here.</summary>
    void OnDelivered(ShopConfig product, PaidPack pack);
}

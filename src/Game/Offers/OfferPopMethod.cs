using Quillo.Game.Popups;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Store;

namespace Quillo.Game.Offers;

/// <summary>An offer that opens by itself, but never for who could not buy anything now.</summary>
public abstract class OfferPopMethod : PopMethod
{
    public sealed override PopAnswer TryOpen(Action onCloseOver) =>
        Manager<StoreUIModel>.Instance.CanSell && Manager<Reachability>.Instance.HasNetwork ? Offer(onCloseOver) : "waits for the store: nothing can be bought now";

    /// <inheritdoc cref="PopMethod.TryOpen"/>
    protected abstract PopAnswer Offer(Action onCloseOver);
}

using Quillo.Engine;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Store;
using Quillo.Game.UI.Sequence;
using Quillo.Game.World;

namespace Quillo.Game.Offers;

/// <summary>
/// An offer that opens by itself: hardly any when the player has just lost a level, and never for who could not buy anything now.
/// </summary>
public abstract class OfferPopMethod : PopMethod
{
    private static bool HasLostLevel =>
        Stage.Current.Services.Find<States.Game>()?.PreviousStateIsTinyGame() == true && !Manager<ClientMgr>.Instance.LastLevelSuccess;

    private static bool CanBuy => Manager<StoreUIModel>.Instance.CanSell && Manager<Reachability>.Instance.HasNetwork;

    /// <summary>Whether it may follow a lost level.</summary>
    protected virtual bool SuitsLoss => false;

    public sealed override PopAnswer TryOpen(Action onCloseOver) =>
        HasLostLevel && !SuitsLoss ? "waits for another visit: a level was lost"
            : !CanBuy ? "waits for the store: nothing can be bought now"
            : Offer(onCloseOver);

    /// <inheritdoc cref="PopMethod.TryOpen"/>
    protected abstract PopAnswer Offer(Action onCloseOver);
}

using Quillo.Engine;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Store;
using Quillo.Game.UI.Sequence;
using Quillo.Game.World;

namespace Quillo.Game.Offers;

/// <summary>
/// An offer that opens by itself: not in the player's first two days, hardly any when they have just lost a level, and never for
/// who could not buy anything now.
/// </summary>
public abstract class OfferPopMethod : PopMethod
{
    private const long FirstDays = 2 * 24 * 3_600_000;

    private static bool IsNew => Clock.Since(Manager<StorageManager>.Instance.GetStorage<StorageCommon>().InstalledAt) < FirstDays;

    private static bool HasLostLevel =>
        Stage.Current.Services.Find<States.Game>()?.PreviousStateIsTinyGame() == true && !Manager<ClientMgr>.Instance.LastLevelSuccess;

    private static bool CanBuy => Manager<StoreUIModel>.Instance.CanSell && Manager<Reachability>.Instance.HasNetwork;

    /// <summary>Whether it may follow a lost level.</summary>
    protected virtual bool SuitsLoss => false;

    public sealed override PopAnswer TryOpen(Action onCloseOver) =>
        IsNew ? "waits for the player's third day"
            : HasLostLevel && !SuitsLoss ? "waits for another visit: a level was lost"
            : !CanBuy ? "waits for the store: nothing can be bought now"
            : Offer(onCloseOver);

    /// <inheritdoc cref="PopMethod.TryOpen"/>
    protected abstract PopAnswer Offer(Action onCloseOver);
}

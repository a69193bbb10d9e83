using Quillo.Game.Popups;

namespace Quillo.Game.Store.Sales;

/// <summary>Tells of a sale of gems.</summary>
public sealed class CheckStoreSale : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<StoreSaleModel>.Instance.TryOpenNoticeDialog(onCloseOver);
}

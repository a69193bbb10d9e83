using Quillo.Game.Popups;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>Offers the packs that the server has planned.</summary>
public sealed class CheckSaleBag : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<SaleModel>.Instance.TryOpenDialog(onCloseOver);
}

using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Store.Sales;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with the sales of gems.</summary>
internal static class SaleCommands
{
    /// <summary>"sale BuyGetFree": puts a pack of gems on sale. "sale BuyGetFree coupon": its coupon is still to be taken.</summary>
    public static IEnumerator<Wait?> Sale(DriveContext context, IReadOnlyList<string> arguments)
    {
        if (!Enum.TryParse<StoreSaleGemType>(DriveContext.Text(arguments, 0), out var kind) || kind == StoreSaleGemType.Normal)
            throw new DriveException("a sale is HandselMultiples, SecondDiscount, BuyGetFree or BuyGetSpin");
        SampleSales.Begin(kind, hasCoupon: arguments.Count == 1);
        yield return Wait.Frame;
    }
}

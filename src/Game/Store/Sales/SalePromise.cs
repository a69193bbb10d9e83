using System.Globalization;

namespace Quillo.Game.Store.Sales;

/// <summary>
/// What the player was promised when they paid for gems on sale. It travels with the payment, for the sale may be over, or
/// not yet known again, when the gems arrive.
/// </summary>
/// <param name="PackId">The pack whose gems they get, also when they have paid for its cheaper twin.</param>
/// <param name="Multiple">How many times over.</param>
/// <param name="SaleId">The sale in which the purchase counts.</param>
public sealed record SalePromise(int PackId, int Multiple, string SaleId)
{
    /// <summary>Null for a text that promises nothing.</summary>
    public static SalePromise? Read(string text)
    {
        var parts = text.Split(' ', 3);
        return parts.Length == 3
            && int.TryParse(parts[0], CultureInfo.InvariantCulture, out var packId)
            && int.TryParse(parts[1], CultureInfo.InvariantCulture, out var multiple)
            ? new SalePromise(packId, multiple, parts[2])
            : null;
    }

    public string Write() => string.Create(CultureInfo.InvariantCulture, $"{PackId} {Multiple} {SaleId}");
}

using System.Globalization;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Store.Payments;

/// <summary>Turns dollars into the money with which the player pays, for prices that the store of the device does not know.</summary>
public static class IAPUtils
{
    /// <summary>What a dollar is worth.</summary>
    private static readonly Dictionary<string, decimal> ExchangeRateTable = new()
    {
        ["USD"] = 1m, ["EUR"] = 0.749625187m, ["GBP"] = 0.639617691m, ["CAD"] = 1.032308846m, ["AUD"] = 1.089955022m, ["JPY"] = 97.473763118m,
        ["NZD"] = 1.236956522m, ["CHF"] = 0.926086957m, ["ZAR"] = 10.002848576m, ["BRL"] = 2.347001499m, ["INR"] = 61.713643178m, ["MXN"] = 12.849475262m,
        ["CYP"] = 0.438736132m, ["CZK"] = 19.340329835m, ["DKK"] = 5.590329835m, ["EEK"] = 11.729085457m, ["HUF"] = 225.142428786m, ["LTL"] = 2.588305847m,
        ["LVL"] = 0.526761619m, ["MTL"] = 0.321814093m, ["PLN"] = 3.169490255m, ["SEK"] = 6.526986507m, ["SIT"] = 179.64017991m, ["SKK"] = 22.583208396m,
        ["NOK"] = 5.923163418m, ["BGN"] = 1.466116942m, ["HRK"] = 5.652773613m, ["RON"] = 3.332833583m, ["RUB"] = 32.898050975m, ["TRY"] = 1.937331334m,
        ["CNY"] = 6.114992504m, ["HKD"] = 7.754122939m, ["IDR"] = 10505.397301349m, ["KRW"] = 1113.290854573m, ["MYR"] = 3.277211394m, ["PHP"] = 43.712893553m,
        ["SGD"] = 1.270914543m, ["THB"] = 31.28035982m, ["DZD"] = 119.7m, ["AED"] = 3.67m, ["EGP"] = 16.07m, ["PKR"] = 154.6m,
        ["PYG"] = 6456.06m, ["BOB"] = 6.93m, ["COP"] = 3332.5m, ["CRC"] = 568.98m, ["GEL"] = 2.86m, ["KZT"] = 383.98m,
        ["GHS"] = 5.72m, ["QAR"] = 3.64m, ["KES"] = 100.6m, ["LBP"] = 1514.87m, ["BDT"] = 85.06m, ["PEN"] = 3.34m,
        ["MMK"] = 1501.18m, ["MAD"] = 9.64m, ["NGN"] = 362.5m, ["RSD"] = 106.03m, ["SAR"] = 3.75m, ["LKR"] = 181.46m,
        ["TWD"] = 30.13m, ["TZS"] = 2299.5m, ["UAH"] = 23.36m, ["IQD"] = 1190.4994m, ["ILS"] = 3.47m, ["JOD"] = 0.71m,
        ["VND"] = 23172.5m, ["CLP"] = 759.2m, ["MOP"] = 8.05m,
    };

    /// <summary>The store has said what the player pays with; until then it is dollars.</summary>
    public static bool Has_Inited => Known is not null;

    /// <summary>Three letters, such as "EUR".</summary>
    public static string DeviceCurrencyCode => Known?.CurrencyCode ?? "USD";

    /// <summary>What stands beside the number in the store's prices.</summary>
    public static string DeviceCurrencySymbol => Known is { } product ? string.Concat(product.PriceText.Where(static letter => !IsOfNumber(letter))).Trim() : "US$";

    private static StoreProduct? Known => Manager<IAPManager>.Instance.GetAllProductInfo().FirstOrDefault();

    /// <summary>Dollars stay dollars where nobody knows what they are worth.</summary>
    public static decimal GetLocalizedPrice(decimal dollars)
    {
        if (ExchangeRateTable.TryGetValue(DeviceCurrencyCode, out var rate))
            return rate * dollars;
        DebugUtil.LogWarning("No exchange rate is known for the currency {0}.", DeviceCurrencyCode);
        return dollars;
    }

    public static string GetLocalizedPriceString(decimal dollars)
    {
        var text = DeviceCurrencySymbol + GetLocalizedPrice(dollars).ToString("N2", CultureInfo.InvariantCulture);
        DebugUtil.Log("A price in {0}: {1} dollars are {2}", DeviceCurrencyCode, dollars, text);
        return text;
    }

    private static bool IsOfNumber(char letter) => char.IsDigit(letter) || letter is '.' or ',';
}

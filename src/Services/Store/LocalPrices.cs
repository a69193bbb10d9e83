/*
 * Turns a dollar price into the price shown for a language: one switch picks currency, rate,
 * rounding step and pattern, then the amount is rounded and formatted.
 */
using System.Globalization;
using Quillo.Game;
using Quillo.Game.Data.Languages;

namespace Quillo.Services.Store;

/// <summary>What something costs where the player's language is spoken, rounded as shops there do.</summary>
internal static class LocalPrices
{
    public static (string Text, decimal Price, string Currency) Of(decimal dollars, string language)
    {
        var (currency, rate, step, pattern) = language switch
        {
            "de" or "fr" => ("EUR", 1m, 0.01m, "{0} €"),
            "kr" => ("KRW", 1400m, 100m, "₩{0}"),
            "jp" => ("JPY", 150m, 10m, "¥{0}"),
            "zh" => ("CNY", 7m, 1m, "¥{0}"),
            "zht" => ("TWD", 32m, 10m, "NT${0}"),
            _ => ("USD", 1m, 0.01m, "${0}"),
        };
        // Rounds to whole steps, halves away from zero: 4.99 dollars in "jp" is 748.5, or 74.85
        // steps of 10, so 75 steps and a price of 750.
        var price = Math.Round(dollars * rate / step, MidpointRounding.AwayFromZero) * step;
        var number = price.ToString(step < 1 ? "N2" : "N0", Manager<LocalizationManager>.Instance.Numbers);
        return (string.Format(CultureInfo.InvariantCulture, pattern, number), price, currency);
    }
}

using System.Globalization;
using Quillo.Game.Data;

namespace Quillo.Game.Offers.PaymentGroups;

/// <summary>
/// Players who have paid so much, so lately, and so much at a time. Lower bounds do not belong to the group, upper ones do.
/// </summary>
public class SaleUserGroupConfig
{
    private const double CentsInDollar = 100;
    private const double MillisecondsInDay = 86_400_000;

    public int Id { get; set; }

    /// <summary>Of all payments, in dollars. Below 0 for the group of those who fit into no other.</summary>
    public string PaymentAmountMin { get; set; } = "";

    public string PaymentAmountMax { get; set; } = "";

    /// <summary>Since the last payment, in days.</summary>
    public string LastPaymentTimeMin { get; set; } = "";

    public string LastPaymentTimeMax { get; set; } = "";

    /// <summary>Of a payment, in dollars.</summary>
    public string AvgPaymentMin { get; set; } = "";

    public string AvgPaymentMax { get; set; } = "";

    /// <summary>With which step the chain of the group begins, for packs one by one and side by side.</summary>
    [Row("singlesalelist")] public int SingleSaleListId { get; set; }

    [Row("doublesalelist")] public int DoubleSaleListId { get; set; }

    public bool IsDefault => Parse(PaymentAmountMin) < 0;

    /// <param name="cents">All that the player has paid.</param>
    /// <param name="sinceLast">Milliseconds since the last payment.</param>
    /// <param name="average">Cents in a payment.</param>
    public bool Holds(double cents, double sinceLast, double average) => !IsDefault
        && IsBetween(cents, PaymentAmountMin, PaymentAmountMax, CentsInDollar)
        && IsBetween(sinceLast, LastPaymentTimeMin, LastPaymentTimeMax, MillisecondsInDay)
        && IsBetween(average, AvgPaymentMin, AvgPaymentMax, CentsInDollar);

    private static bool IsBetween(double value, string min, string max, double unit) => Parse(min) * unit < value && value <= Parse(max) * unit;

    private static double Parse(string text) => double.Parse(text, CultureInfo.InvariantCulture);
}

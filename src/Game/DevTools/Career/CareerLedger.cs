using Quillo.Game.Analytics;

namespace Quillo.Game.DevTools.Career;

/// <summary>Writes down what money came from and where it went, as the game reports it.</summary>
internal sealed class CareerLedger
{
    private static readonly Item[] Currencies = [Item.Coin, Item.Diamond, Item.Star];

    private readonly Dictionary<(Item Currency, ItemChangeReason Reason), long> _sums = [];
    private ItemChange? _last;

    /// <summary>Adds what was reported since the last look. The log keeps only the latest reports, so look often.</summary>
    public void Look()
    {
        var reported = Manager<GameEventLog>.Instance.ItemChanges;
        foreach (var change in reported.Reverse().TakeWhile(change => !ReferenceEquals(change, _last)).Where(static change => Currencies.Contains(change.Item)))
        {
            var place = (change.Item, change.Reason.Reason);
            _sums[place] = _sums.GetValueOrDefault(place) + change.Amount;
        }

        _last = reported.LastOrDefault();
    }

    /// <summary>A line for each currency, the greatest sums first; then a new page begins.</summary>
    public IReadOnlyList<string> TurnPage()
    {
        var lines = _sums
            .GroupBy(static sum => sum.Key.Currency)
            .OrderBy(static currency => Array.IndexOf(Currencies, currency.Key))
            .Select(static currency => $"{currency.Key}: {string.Join(", ", currency.OrderByDescending(static sum => Math.Abs(sum.Value)).Select(static sum => $"{sum.Value:+0;-0} {sum.Key.Reason}"))}")
            .ToList();
        _sums.Clear();
        return lines;
    }
}

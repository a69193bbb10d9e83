namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>The player has spent some of a currency.</summary>
/// <param name="Name">The currency.</param>
/// <param name="Cut">How much; less than nothing counts as nothing.</param>
public sealed record AdsOnCurrencySpend(string Name, int Cut)
{
    public int Cut { get; } = Math.Max(0, Cut);
}

namespace Quillo.Game.Analytics;

/// <summary>A change of what the player holds.</summary>
/// <param name="Item">What changed.</param>
/// <param name="Amount">By how much; negative when it was paid.</param>
/// <param name="Current">What the player holds now.</param>
/// <param name="Reason">Why.</param>
public sealed record ItemChange(Item Item, long Amount, long Current, ItemChangeReasonArgs Reason);

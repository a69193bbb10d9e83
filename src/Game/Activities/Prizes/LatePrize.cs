namespace Quillo.Game.Activities.Prizes;

/// <summary>What the player has got after an event's end.</summary>
/// <param name="Event">Where they had won it.</param>
/// <param name="Rewards">Each kind of thing once.</param>
public sealed record LatePrize(ActivityEntityBaseModel Event, IReadOnlyList<(int Id, int Count)> Rewards);

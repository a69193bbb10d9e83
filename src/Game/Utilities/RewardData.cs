namespace Quillo.Game.Utilities;

/// <summary>A part of a reward: so much of a resource.</summary>
public readonly record struct RewardData(int Id, int Count);

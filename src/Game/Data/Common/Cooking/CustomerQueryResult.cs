namespace Quillo.Game.Data.Common.Cooking;

/// <summary>How much of a food is wanted, and how long the least patient guest still waits for it.</summary>
public readonly record struct CustomerQueryResult(float FoodId, float RequireCount, float MinPatience);

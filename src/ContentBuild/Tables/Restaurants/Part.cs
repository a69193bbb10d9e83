using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>A food that goes onto a plate.</summary>
/// <param name="Layer">1 for what lies at the bottom; parts of one layer come in any order.</param>
public sealed record Part(FoodConfig Food, int Layer);

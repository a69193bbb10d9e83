using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Guests;

/// <summary>The guests of a level: who waits outside, who sits, who leaves.</summary>
public sealed class CustomerManager
{
    /// <summary>The guest to whom a dish goes, with the place in the order; null when nobody wants it.</summary>
    public OrvaneTuple<Customer, int>? GetMatchOrderByFoodId(int foodId) => null;
}

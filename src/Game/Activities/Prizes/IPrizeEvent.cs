namespace Quillo.Game.Activities.Prizes;

/// <summary>An event whose prizes are won by playing. <see cref="LatePrizes"/> pays what its player has not fetched.</summary>
public interface IPrizeEvent
{
    /// <summary>What players call it.</summary>
    string Title { get; }

    /// <summary>Its own windows open at home and pay as long as rewards can be fetched. Without them, the event is settled at its end.</summary>
    bool PaysByItself => false;

    /// <summary>Asks for what decides over the player's prizes, where the game does not know it by itself.</summary>
    /// <returns>Whether all of it is known.</returns>
    bool TryCount() => true;

    /// <summary>Gives the player all that they have earned in the round and not fetched.</summary>
    /// <returns>What that was; empty when the round owes nothing.</returns>
    IReadOnlyList<(int Id, int Count)> PayRest();
}

/*
 * Tells listeners the new number of tickets and the change, under its own event name.
 */
using Quillo.Game.Events;
using Quillo.Game.Wallets;

namespace Quillo.Game.Activities.NoDieChallenge;

public sealed class NoDieChallengeEnergyChangedEvent(int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "NO_DIE_CHALLENGE_ENERGY_CHANGED";
}

/*
 * Tells listeners of FSENERGY_CHANGED the new Food Street energy, its change, and whether energy
 * is unlimited at that moment.
 */
using Quillo.Game.Events;

namespace Quillo.Game.Wallets;

public sealed class FSEnergyChangedEvent(bool isEnergyUnlimited, int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "FSENERGY_CHANGED";

    public bool IsEnergyUnlimited { get; } = isEnergyUnlimited;
}

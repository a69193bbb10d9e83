using Quillo.Game.Analytics;
using Quillo.Game.Data;

namespace Quillo.Game.Wallets;

/// <summary>The energy of the place where the player is.</summary>
public static class EnergyUtils
{
    public static EnergyWallet Current =>
        IFoodStreet.Current is { IsInFSHome: true } ? Manager<FSEnergyModel>.Instance : Manager<EnergyModel>.Instance;

    /// <summary>Energy refills as soon as somebody has asked for it.</summary>
    public static void OnGameResReady() => _ = Current.EnergyNumber;

    public static bool IsEnergyEmpty => Current.IsEnergyEmpty;

    public static bool IsEnergyFull => Current.IsEnergyFull;

    public static bool IsEnergyUnlimited => Current.IsEnergyUnlimited;

    public static bool CostEnergy(int count, ItemChangeReasonArgs reason) => Current.CostEnergy(count, reason);

    public static bool AddEnergy(int count, ItemChangeReasonArgs reason) => Current.AddEnergy(count, reason);
}

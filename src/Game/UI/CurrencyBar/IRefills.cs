using Quillo.Game.Wallets;

namespace Quillo.Game.UI.CurrencyBar;

/// <summary>Where the buttons of the currency bar lead.</summary>
public interface IRefills
{
    /// <summary>Whether the player can get more now: not while somebody is being shown the home, nor where gems are sold already.</summary>
    bool AreOpen { get; }

    void OpenGems();

    void OpenEnergy(EnergyWallet energy);
}

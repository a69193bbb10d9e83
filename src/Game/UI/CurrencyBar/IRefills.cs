using Quillo.Game.Wallets;

namespace Quillo.Game.UI.CurrencyBar;

/// <summary>Where the buttons of the currency bar lead.</summary>
public interface IRefills
{
    void OpenGems();

    void OpenEnergy(EnergyWallet energy);
}

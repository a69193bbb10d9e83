namespace Quillo.Game.Offers.Energy;

/// <summary>The table of "buyenergybundle.json".</summary>
public sealed class BuyEnergyBundleTables
{
    public IReadOnlyList<BuyEnergyBundleConfig> Config { get; set; } = [];
}

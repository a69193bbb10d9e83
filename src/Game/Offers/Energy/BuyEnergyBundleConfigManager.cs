using Quillo.Engine;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.Offers.Energy;

/// <summary>The table is read when somebody first asks.</summary>
public sealed class BuyEnergyBundleConfigManager
{
    public const string Path = "Configs/Cooking/CommonConfig/buyenergybundle";

    private const string RemoteKey = "config";

    private Lazy<BuyEnergyBundleConfig?> _config = new(Load);

    /// <summary>Null without a row: then there is no such pack.</summary>
    public BuyEnergyBundleConfig? GetConfig() => _config.Value;

    /// <summary>It may have changed, and is read anew when somebody asks again.</summary>
    public void Forget() => _config = new(Load);

    private static BuyEnergyBundleConfig? Load()
    {
        var tables = Manager<ChangeableConfig>.Instance.AddChangeableConfig(RemoteKey, Path, BuyEnergyBundleJson.Default.BuyEnergyBundleTables);
        if (tables is not { Config.Count: > 0 })
            Stage.Current.Log.Error("Load buy_energy_bundle config error!");
        return tables?.Config.FirstOrDefault();
    }
}

using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Data.Remote;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>The tables of the cooking fund. They are read when somebody first asks.</summary>
public sealed class CFConfigManager
{
    public const string Path = "Configs/Cooking/CommonConfig/cookingfund";

    private const string RemoteKey = "cookingfund";

    private CFTables? _tables;

    /// <summary>Null without tables: then the fund stays closed.</summary>
    public CFNormalConfig? NormalConfig => Tables.NormalConfig.Count > 0 ? Tables.NormalConfig[0] : null;

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<CFTabConfig> TabConfigs => Tables.TabConfig;

    public IReadOnlyList<CFSaleScoreConfig> SaleScoreConfigs => Tables.SaleScoreConfig;

    private CFTables Tables => _tables ??= Load();

    /// <summary>They may have changed, and are read anew when somebody asks again.</summary>
    public void Forget() => _tables = null;

    /// <summary>Null for a restaurant without a fund.</summary>
    public CFTabConfig? FindTab(int mapId)
    {
        foreach (var tab in TabConfigs)
        {
            if (tab.BindCookingId == mapId)
                return tab;
        }

        return null;
    }

    private static CFTables Load()
    {
        if (Manager<ChangeableConfig>.Instance.AddChangeableConfig(RemoteKey, Path, CFJson.Default.CFTables) is not { } tables)
        {
            Stage.Current.Log.Error("Load game config error!");
            return new CFTables();
        }

        foreach (var tab in tables.TabConfig)
            tab.RewardsConfigs = tables.Stages[tab.RewardConfigName.ToLowerInvariant()].Deserialize(CFJson.Default.ListCFStageRewardsConfig)!;
        return tables;
    }
}

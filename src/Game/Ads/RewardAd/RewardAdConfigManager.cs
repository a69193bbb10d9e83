using System.Text.Json;
using Quillo.Engine;
using Quillo.Game.Data.Files;

namespace Quillo.Game.Ads.RewardAd;

/// <summary>Which videos there are for whom, and what they pay.</summary>
public sealed class RewardAdConfigManager
{
    public const string Path = "Configs/Cooking/CommonConfig/rewardad";

    private RewardAdTables _tables = new();

    public IReadOnlyList<Common> CommonList => _tables.Common;

    public IReadOnlyList<ConfigRewardAd> ConfigRewardAdList => _tables.ConfigRewardAd;

    public IReadOnlyList<Bonus> BonusList => _tables.Bonus;

    public IReadOnlyList<Country> CountryList => _tables.Country;

    public IReadOnlyList<CountryIntervention> CountryInterventionList => _tables.CountryIntervention;

    /// <param name="config">The text of the tables; empty for those that came with the game.</param>
    /// <exception cref="JsonException">The text is no such tables.</exception>
    public void InitConfig(string config = "")
    {
        var tables = config.Length > 0
            ? JsonSerializer.Deserialize(config, RewardAdJson.Default.RewardAdTables)
            : Manager<TableReader>.Instance.Read(Path, RewardAdJson.Default.RewardAdTables);
        if (tables is null)
            Stage.Current.Log.Error("Load Configs/RewardAdConfig/rewardad error!");
        else
            _tables = tables;
    }
}

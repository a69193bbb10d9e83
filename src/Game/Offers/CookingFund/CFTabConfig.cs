using System.Text.Json.Serialization;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>The fund of a restaurant.</summary>
public sealed class CFTabConfig
{
    public int Id { get; set; }

    /// <summary>The restaurant.</summary>
    public int BindCookingId { get; set; }

    /// <summary>What the rows of rewards are called; text keys, like the following.</summary>
    public string GoldName { get; set; } = "";
    public string NormalName { get; set; } = "";

    public string GoldShopTitle { get; set; } = "";
    public string GoldShopText { get; set; } = "";
    public string TipText { get; set; } = "";

    /// <summary>The golden ticket in the store.</summary>
    public int ShopItemId { get; set; }

    /// <summary>The table with its stages.</summary>
    public string RewardConfigName { get; set; } = "";

    /// <summary>The picture of a point.</summary>
    public string SmallIcon { get; set; } = "";

    /// <summary>From the first to the last.</summary>
    [JsonIgnore]
    public IReadOnlyList<CFStageRewardsConfig> RewardsConfigs { get; set; } = [];
}

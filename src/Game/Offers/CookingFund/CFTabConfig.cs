using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>The fund of a restaurant.</summary>
public sealed class CFTabConfig
{
    public int Id { get; set; }

    /// <summary>The restaurant.</summary>
    [Restaurant] public int BindCookingId { get; set; }

    /// <summary>What the rows of rewards are called; text keys, like the following.</summary>
    [Text] public string GoldName { get; set; } = "";
    [Text] public string NormalName { get; set; } = "";

    [Text] public string GoldShopTitle { get; set; } = "";
    [Text] public string GoldShopText { get; set; } = "";
    [Text] public string TipText { get; set; } = "";

    /// <summary>The golden ticket in the store.</summary>
    [Product] public int ShopItemId { get; set; }

    /// <summary>The table with its stages.</summary>
    [Table] public string RewardConfigName { get; set; } = "";

    /// <summary>The picture of a point.</summary>
    [Sprite] public string SmallIcon { get; set; } = "";

    /// <summary>From the first to the last.</summary>
    [JsonIgnore]
    public IReadOnlyList<CFStageRewardsConfig> RewardsConfigs { get; set; } = [];
}

namespace Quillo.Game.Data.Worlds;

/// <summary>A restaurant as its world lists it.</summary>
public sealed class WorldMapConfig
{
    public int MapId { get; set; }
    [Sound] public string MapMusic { get; set; } = "";
    public int Priority { get; set; }
    public string UpgradeImage { get; set; } = "";
    [Sprite("NewPlaceAtlas/*")] public string MapUnlockImage { get; set; } = "";

    /// <summary>Coins per gem when an upgrade is paid with gems.</summary>
    public int CoinGemExchangeRate { get; set; }

    public int DishPriceMultiplier { get; set; }
    public int LikePriceMultiplier { get; set; }

    /// <summary>Multiplies the coins of a combo.</summary>
    public int ComboMultiplier { get; set; }

    public string ExtraJobImage { get; set; } = "";
    public string BGMUpgrade { get; set; } = "";

    /// <summary>Order bubbles stand left of the guest.</summary>
    public bool OrderFlipX { get; set; }

    public int OrderMarginX { get; set; }

    /// <summary>
    /// Resource ids granted when the restaurant opens; <see cref="UnlockBonusAmount"/> holds the amounts by
    /// position.
    /// </summary>
    [Reward] public IReadOnlyList<int> UnlockBonusType { get; set; } = [];

    public IReadOnlyList<int> UnlockBonusAmount { get; set; } = [];

    /// <summary>Figures that never come here, separated by "#".</summary>
    public string CustomerBlackList { get; set; } = "";

    /// <summary>Figures whose favorite restaurant this is.</summary>
    [Guest] public IReadOnlyList<string> Regulars { get; set; } = [];

    [Text] public string MapName { get; set; } = "";

    /// <summary>The home room that belongs to the restaurant.</summary>
    public int MapRoom { get; set; }

    [Restaurant] public int ArtMapNum { get; set; }

    /// <summary>A restaurant of the Food Street.</summary>
    public bool IsFs { get; set; }
}

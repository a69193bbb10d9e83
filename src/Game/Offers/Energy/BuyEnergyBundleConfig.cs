using Quillo.Game.Data;

namespace Quillo.Game.Offers.Energy;

/// <summary>The pack that is sold below the ways to more energy.</summary>
public sealed class BuyEnergyBundleConfig
{
    public int Id { get; set; }

    [Product] public int ShopItemId { get; set; }

    /// <summary>On each day.</summary>
    public int MaxBuyCount { get; set; }

    /// <summary>Conditions, with a number for each in the next list.</summary>
    public IReadOnlyList<int> OpenType { get; set; } = [];

    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    public int IsOpen { get; set; }

    public string Discount { get; set; } = "";

    /// <summary>Six of them; the last one is what the strip shouts about.</summary>
    [Reward] public IReadOnlyList<int> RewardItemList { get; set; } = [];

    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];
}

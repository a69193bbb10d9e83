using Quillo.Game.Data;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>A pack as the server plans it.</summary>
public sealed class ServerSaleConfig
{
    /// <summary>By this the steps of a chain name it.</summary>
    public int Id { get; set; }

    [Product] public int ShopItemId { get; set; }

    /// <summary>How often it can be bought when it belongs to no chain.</summary>
    public int MaxBuyCount { get; set; }

    /// <summary>Conditions, with a number for each in the next list.</summary>
    public IReadOnlyList<int> OpenType { get; set; } = [];

    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>In percent.</summary>
    public int Discount { get; set; }

    /// <summary>What it would cost without the discount, in dollars.</summary>
    public float Price { get; set; }

    public string CurPrice { get; set; } = "";

    [Reward] public IReadOnlyList<int> RewardItemList { get; set; } = [];

    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];
}

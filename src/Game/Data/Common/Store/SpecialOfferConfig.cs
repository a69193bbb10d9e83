namespace Quillo.Game.Data.Common.Store;

/// <summary>An offer of the starter pack.</summary>
public sealed class SpecialOfferConfig
{
    public int Id { get; set; }
    public int OfferType { get; set; }
    [Product] public int ShopItemId { get; set; }
    public string Group { get; set; } = "";
    public int IsOpen { get; set; }
    public int MaxBuyCount { get; set; }
    public int StartTime { get; set; }
    public int EndTime { get; set; }
    public int Duration { get; set; }
    [Text] public string Title { get; set; } = "";
    [Text] public string Desc { get; set; } = "";
    public string Discount { get; set; } = "";
    public string OriginPrice { get; set; } = "";
    public string CurPrice { get; set; } = "";

    /// <summary>
    /// Conditions under which the offer opens; <see cref="OpenTypeParam"/> holds their values by position.
    /// </summary>
    public IReadOnlyList<int> OpenType { get; set; } = [];

    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>Reward ids; <see cref="RewardItemCountList"/> holds their counts by position.</summary>
    [Reward] public IReadOnlyList<int> RewardItemList { get; set; } = [];

    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];
    [Sprite("UIStore/*")] public string Icon { get; set; } = "";
}

namespace Quillo.Game.Data.Common.Store;

/// <summary>A pack offered for a while.</summary>
public sealed class PobingPackConfig
{
    public int Id { get; set; }
    [Product] public int ShopItemId { get; set; }
    public int Duration { get; set; }
    [Text] public string Title { get; set; } = "";
    [Text] public string Desc { get; set; } = "";
    public string Discount { get; set; } = "";
    public string OriginPrice { get; set; } = "";
    public string CurPrice { get; set; } = "";

    /// <summary>Reward ids; <see cref="RewardItemCountList"/> holds their counts by position.</summary>
    [Reward] public IReadOnlyList<int> RewardItemList { get; set; } = [];

    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];
    [Sprite("UIStore/*")] public string BigIcon { get; set; } = "";
}

namespace Quillo.Game.Data.Common.Store;

/// <summary>A bundle sold in the store.</summary>
public sealed class BundleConfig
{
    public int BundleId { get; set; }
    [Text("&key.*")] public string Name { get; set; } = "";
    [Text("&key.*")] public string Description { get; set; } = "";
    [Product] public int ShopItemId { get; set; }

    [Sprite("UIStore/*"), Sprite("PurchaseAtlas/*")]
    public string Icon { get; set; } = "";

    [Sprite("UIStore/*")] public string Image { get; set; } = "";

    /// <summary>Item ids; <see cref="BundleItemCountList"/> holds their counts by position.</summary>
    [Reward] public IReadOnlyList<int> BundleItemList { get; set; } = [];

    public IReadOnlyList<uint> BundleItemCountList { get; set; } = [];
}

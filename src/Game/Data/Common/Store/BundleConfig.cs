namespace Quillo.Game.Data.Common.Store;

/// <summary>A bundle sold in the store.</summary>
public sealed class BundleConfig
{
    public int BundleId { get; set; }
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public int ShopItemId { get; set; }
    public string Icon { get; set; } = "";
    public string Image { get; set; } = "";

    /// <summary>Item ids; <see cref="BundleItemCountList"/> holds their counts by position.</summary>
    public IReadOnlyList<int> BundleItemList { get; set; } = [];

    public IReadOnlyList<uint> BundleItemCountList { get; set; } = [];
}

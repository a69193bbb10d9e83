namespace Quillo.Game.Data.Common.Store;

/// <summary>A product of the store.</summary>
public sealed class ShopConfig
{
    public int Id { get; set; }
    [Text] public string Name { get; set; } = "";
    [Text] public string Description { get; set; } = "";

    /// <summary>Gems in a gem pack.</summary>
    public int Amount { get; set; }

    public float Price { get; set; }
    public float Discount { get; set; }
    public string Product_Id { get; set; } = "";
    public string Product_Id_IOS { get; set; } = "";

    /// <summary>As a whole number: 0 no tag, 1 the "best" tag, 2 the "most" tag.</summary>
    public float Best_Deal { get; set; }

    /// <summary>One of <see cref="ProductKind"/>, which decides how the store delivers a purchase.</summary>
    [OneOf(typeof(ProductKind))] public int ProductType { get; set; }

    /// <summary>0 consumable, 1 kept for good, 2 subscription.</summary>
    public int PurchaseType { get; set; }

    public string Gems { get; set; } = "";
    [Sprite("UIStore/*")] public string Image { get; set; } = "";
}

namespace Quillo.Game.Store.Sales;

/// <summary>How the home points at a sale.</summary>
public enum StoreSaleGemDisplayStyle
{
    None = 0,

    /// <summary>With a button of its own.</summary>
    Button = 1,

    /// <summary>With a red dot on the store's button.</summary>
    RedPoint = 2,
}

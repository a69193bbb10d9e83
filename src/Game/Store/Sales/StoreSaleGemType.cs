namespace Quillo.Game.Store.Sales;

/// <summary>What a sale gives to those who buy gems.</summary>
public enum StoreSaleGemType
{
    /// <summary>Nothing: the pack is sold as ever.</summary>
    Normal = 0,

    /// <summary>The next pack holds several times its gems.</summary>
    HandselMultiples = 1,

    /// <summary>After some packs, one costs less.</summary>
    SecondDiscount = 2,

    /// <summary>After some packs, some are free.</summary>
    BuyGetFree = 3,

    /// <summary>After some packs, a wheel of prizes turns.</summary>
    BuyGetSpin = 4,
}

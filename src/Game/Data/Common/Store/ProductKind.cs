namespace Quillo.Game.Data.Common.Store;

/// <summary>The numbers of <see cref="ShopConfig.ProductType"/>.</summary>
public static class ProductKind
{
    public const int Gems = 0;

    /// <summary>The cheaper twin of a pack of gems, for a sale.</summary>
    public const int GemsOnSale = 2;

    public const int GiftBag = 3;
    public const int StarterPack = 4;
    public const int SalePack = 5;
    public const int PiggyBank = 6;
    public const int StreetPack = 7;
    public const int EnergyPack = 11;
    public const int SecondChance = 12;
    public const int GoldenTicket = 13;
    public const int LimitedPack = 14;
    public const int GrandPack = 15;
    public const int WeeklyEggs = 16;
    public const int FiveOffers = 17;
    public const int FoodFestival = 18;
}

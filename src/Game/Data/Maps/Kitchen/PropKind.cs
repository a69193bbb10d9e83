namespace Quillo.Game.Data.Maps.Kitchen;

/// <summary>The numbers of <see cref="CookRegionConfig.AnimType"/>: what moves beside a cooker while that works.</summary>
public static class PropKind
{
    public const int Bottle = 1;
    public const int Spoon = 2;
    public const int Static = 3;
    public const int BottleAndCup = 4;
    public const int Sandwich = 5;
}

namespace Quillo.Game.Data.Common.Bonus;

/// <summary>Rows of the table of rewards that features name.</summary>
public static class RewardIds
{
    public const int Gems = 101;
    public const int StreetStars = 108;
    public const int Crepes = 109;
    public const int Bentos = 110;
}

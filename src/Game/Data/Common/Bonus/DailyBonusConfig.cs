namespace Quillo.Game.Data.Common.Bonus;

/// <summary>The bonus of one of the seven days; row n - 1 is day n.</summary>
public sealed class DailyBonusConfig
{
    public int Id { get; set; }

    /// <summary>1 gems, 2 the boost <see cref="Arg1"/>.</summary>
    [OneOf("1", "2")] public int Type { get; set; }

    [Reward] public int Arg1 { get; set; }
    [Sprite("UIDailyBonus/*")] public string Image { get; set; } = "";

    /// <summary>How many.</summary>
    public int Reward { get; set; }
}

namespace Quillo.Game.Data.Common.Bonus;

/// <summary>A price band for collecting the hourly bonus at once. The values are texts that hold numbers.</summary>
public sealed class HourlyBonusPriceConfig
{
    public int Id { get; set; }

    /// <summary>The band covers a wait of more than this many minutes and at most <see cref="TimeMax"/>.</summary>
    public string TimeMin { get; set; } = "";

    public string TimeMax { get; set; } = "";

    /// <summary>Gems per minute above the band's start.</summary>
    public string PriceArgu { get; set; } = "";

    /// <summary>Gems at the band's start.</summary>
    public string Price { get; set; } = "";
}

namespace Quillo.Game.Data.Common.Ads;

/// <summary>What a video pays when the player leaves the store empty-handed.</summary>
public sealed class BonusConfig
{
    public int Id { get; set; }

    /// <summary>"coin" or "gem".</summary>
    [OneOf("coin", "gem")] public string Type { get; set; } = "";

    public int Average { get; set; }
    public int Difference { get; set; }

    /// <summary>The amount is drawn from here up to, but not including, <see cref="Max"/>.</summary>
    public int Min { get; set; }

    public int Max { get; set; }
    [Sprite("UIIconAll/*")] public string Image { get; set; } = "";
    [Row("bonuslimit")] public int LimitId { get; set; }
}

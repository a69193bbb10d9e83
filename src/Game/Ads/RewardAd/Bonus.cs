using Quillo.Engine;
using Quillo.Game.Data;

namespace Quillo.Game.Ads.RewardAd;

/// <summary>Something that a video may pay.</summary>
public sealed class Bonus
{
    public int Id { get; set; }

    /// <summary>Its row in the table of rewards.</summary>
    [Reward] public int Rewardid { get; set; }

    /// <summary>"coin", "gem" or "energy" fly to their wallet; all else goes to the stock.</summary>
    [OneOf("coin", "gem", "energy", "boost")] public string Type { get; set; } = "";

    /// <summary>The amount is drawn from here up to, but not including, <see cref="Max"/>.</summary>
    public int Min { get; set; }

    public int Max { get; set; }

    [Sprite("UIIconAll/*")] public string Image { get; set; } = "";

    public int DrawAmount() => DrawAmount(Min, Max);

    internal static int DrawAmount(int min, int max) => max > min ? Stage.Current.Random.Next(min, max) : min;
}

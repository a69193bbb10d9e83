namespace Quillo.Game.Level.Robot;

/// <summary>How somebody plays.</summary>
/// <param name="SecondsPerTap">Between two taps; 0 when nobody touches anything.</param>
/// <param name="TapsPerSlip">One in so many taps comes late; 0 when none does.</param>
/// <param name="LossesPerUpgrade">Improves the kitchen only after losing a level so often; 0 for whoever does it in time.</param>
public sealed record PlayerHand(float SecondsPerTap, int TapsPerSlip = 0, int LossesPerUpgrade = 0)
{
    private const float ShortestSlip = 1;
    private const float LongestSlip = 3;

    /// <summary>The time until the next tap.</summary>
    public float Rest(Random random) =>
        TapsPerSlip > 0 && random.Next(TapsPerSlip) == 0
            ? SecondsPerTap + float.Lerp(ShortestSlip, LongestSlip, random.NextSingle())
            : SecondsPerTap;
}

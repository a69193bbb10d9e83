namespace Quillo.Game.Level.Food;

/// <summary>When guests get candies from the player's stock by themselves.</summary>
public sealed class SmallFoodHelper
{
    public bool AutomaticGetSmallFoodSwitch { get; set; } = true;

    /// <summary>Percent of patience below which a guest gets one.</summary>
    public int AutomaticGetSmallFoodPatientThreshold { get; set; } = 50;
}

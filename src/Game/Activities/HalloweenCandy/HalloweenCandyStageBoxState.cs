namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>How a pumpkin is.</summary>
public enum HalloweenCandyStageBoxState
{
    /// <summary>It sleeps until there are more candies.</summary>
    DOING,

    /// <summary>There are enough to wake it.</summary>
    FIHISH,

    /// <summary>It is awake, and has given its reward.</summary>
    CLAIMED,
}

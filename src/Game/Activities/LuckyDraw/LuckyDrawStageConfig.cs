namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>What a ride costs.</summary>
public sealed class LuckyDrawStageConfig
{
    /// <summary>The first ride is 1.</summary>
    public int Id { get; set; }

    /// <summary>Levels to win for it.</summary>
    public int PassLevelCount { get; set; }
}

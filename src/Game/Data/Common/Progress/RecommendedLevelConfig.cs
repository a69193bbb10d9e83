namespace Quillo.Game.Data.Common.Progress;

/// <summary>A range of recommended levels.</summary>
public sealed class RecommendedLevelConfig
{
    public int Id { get; set; }
    [Level] public int FromLevel { get; set; }
    [Level] public int ToLevel { get; set; }
}

namespace Quillo.Game.Data.Common.Progress;

/// <summary>A range of recommended levels.</summary>
public sealed class RecommendedLevelConfig
{
    public int Id { get; set; }
    public int FromLevel { get; set; }
    public int ToLevel { get; set; }
}

namespace Quillo.Game.Data.Maps.Levels;

/// <summary>The guests of a level in the order in which they come.</summary>
public sealed class TimelineConfig
{
    public int LevelId { get; set; }
    public IReadOnlyList<TimelineCustomerInfo> Infos { get; set; } = [];

    public TimelineConfig DeepClone() => new()
    {
        LevelId = LevelId,
        Infos = [.. Infos.Select(info => info.Clone())],
    };
}

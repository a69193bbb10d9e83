using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Activities.Endless;

/// <summary>The guests of an hour that grows harder wave by wave. Behind the last wave it stays as it is.</summary>
public sealed class EveningWaves
{
    /// <summary>Where the file lies.</summary>
    public const string Path = "Configs/Cooking/Evening/waves";

    public CopyConfig Level { get; set; } = new();
    public TimelineConfig Timeline { get; set; } = new();
}

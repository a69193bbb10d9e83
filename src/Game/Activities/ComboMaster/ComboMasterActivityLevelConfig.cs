using Quillo.Game.Data;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>A level in which a spoon can be won.</summary>
public sealed class ComboMasterActivityLevelConfig
{
    [Level] public int LevelId { get; set; }

    /// <summary>The combo that wins it, for each chest that may be the next one. There is no spoon where it is below 0.</summary>
    public IReadOnlyList<int> ComboCount { get; set; } = [];
}

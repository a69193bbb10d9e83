using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;

namespace Quillo.Game.World;

/// <summary>What a cooking level is started with.</summary>
public sealed class EnterGameParm
{
    public int LevelID { get; set; } = -1;

    /// <summary>Boosts chosen on the start panel.</summary>
    public List<BoostTypeEnum> BoostIds { get; set; } = [];

    /// <summary>Boosts that cost nothing.</summary>
    public List<BoostTypeEnum> FreeBoostIds { get; set; } = [];

    /// <summary>The event for which the level is played.</summary>
    public EActivityType ActivityType { get; set; }

    /// <summary>The event's own number of the level.</summary>
    public int ActivityLevelId { get; set; }
}

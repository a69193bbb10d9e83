using Quillo.Game.Data;
using Quillo.Game.Data.Common.Cooking;

namespace Quillo.Game.Activities.WinStreak;

/// <summary>For whom the event opens, and what it gives.</summary>
public sealed class WinStreakConfig : IEventRule
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>Levels to win in a row before the boosts come.</summary>
    public int MinWinLevelAmout { get; set; }

    /// <summary>The boosts that are free from then on.</summary>
    public IReadOnlyList<BoostTypeEnum> BuffReward { get; set; } = [];
}

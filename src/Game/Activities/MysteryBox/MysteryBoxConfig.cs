using Quillo.Game.Data;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>For whom the event opens, and how.</summary>
public sealed class MysteryBoxConfig : IEventRule
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>Levels to win in a row before the box opens.</summary>
    public int MinWinLevelAmout { get; set; }

    /// <summary>The boosts that may be in it.</summary>
    [Row("randomconfig")] public int RandomConfigId { get; set; }
}

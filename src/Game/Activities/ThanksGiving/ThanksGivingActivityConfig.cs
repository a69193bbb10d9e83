using Quillo.Game.Data;

namespace Quillo.Game.Activities.ThanksGiving;

/// <summary>For whom the festival opens, and what leaves are worth.</summary>
public sealed class ThanksGivingActivityConfig : IEventRule
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>Gems for a leaf that the player lacks.</summary>
    public decimal ExchangeRate { get; set; }

    /// <summary>Leaves that the player has from the start.</summary>
    public int FreeLeaf { get; set; }
}

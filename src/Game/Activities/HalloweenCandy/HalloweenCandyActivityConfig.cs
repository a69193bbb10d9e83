using Quillo.Game.Data;

namespace Quillo.Game.Activities.HalloweenCandy;

/// <summary>For whom the event opens, and its last prize.</summary>
public sealed class HalloweenCandyActivityConfig : IEventRule
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>What the golden pumpkin gives, such as "101,80#6,5".</summary>
    [Rewards] public string FinalReward { get; set; } = "";
}

using Quillo.Game.Data;

namespace Quillo.Game.Gallery.Tables;

/// <summary>From which restaurants dishes are drawn, for players who have come to the same one.</summary>
public sealed class ProbabilityControlConfig
{
    /// <summary>The room of the last restaurant that is open.</summary>
    [Row("world*", "MapRoom")] public int Id { get; set; }

    /// <summary>The weights of the open restaurants, in their order.</summary>
    public IReadOnlyList<int> MapProbability { get; set; } = [];
}

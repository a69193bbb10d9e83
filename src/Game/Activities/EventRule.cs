using Quillo.Game.Data;

namespace Quillo.Game.Activities;

/// <summary>A row that says for whom an event opens, and nothing else.</summary>
public sealed class EventRule : IEventRule
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];
}

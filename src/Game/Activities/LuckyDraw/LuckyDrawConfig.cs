/*
 * Holds one table row: an id and two number lists, empty unless set.
 */
namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>For whom the event opens.</summary>
public sealed class LuckyDrawConfig
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    public IReadOnlyList<int> OpenTypeParam { get; set; } = [];
}

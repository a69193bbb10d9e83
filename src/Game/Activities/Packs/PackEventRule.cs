/*
 * Holds an id and two number lists, which start empty rather than null.
 */
namespace Quillo.Game.Activities.Packs;

/// <summary>For whom an offer opens.</summary>
public sealed class PackEventRule
{
    public int Id { get; set; }
    public IReadOnlyList<int> OpenType { get; set; } = [];
    public IReadOnlyList<int> OpenTypeParam { get; set; } = [];
}

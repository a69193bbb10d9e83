namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>Parts of a dish that can lie on a plate together.</summary>
/// <param name="Parts">In the order in which they go onto the plate.</param>
/// <param name="FinishedIn">The cooker that finishes the dish; empty when it is served from its plate.</param>
public sealed record Mix(IReadOnlyList<Part> Parts, string FinishedIn)
{
    /// <summary>Two mixes with the same key are the same, whatever order their parts were named in.</summary>
    public string Key { get; } = FinishedIn + ":" + string.Join(" ", Parts.Select(part => part.Food.Id).Order());

    /// <summary>All that can lie on the plate on the way to this mix, itself included.</summary>
    public IEnumerable<Mix> Steps() =>
        Enumerable.Range(1, (1 << Parts.Count) - 1)
            .Select(choice => new Mix([.. Parts.Where((_, i) => (choice & (1 << i)) != 0)], FinishedIn))
            .Where(CanBeReached);

    public bool GrowsInto(Mix other) =>
        FinishedIn == other.FinishedIn && other.Parts.Count > Parts.Count && Parts.All(other.Parts.Contains);

    /// <summary>A part waits for all parts of the layers below it.</summary>
    private bool CanBeReached(Mix step) =>
        step.Parts.All(part => Parts.Where(below => below.Layer < part.Layer).All(step.Parts.Contains));
}

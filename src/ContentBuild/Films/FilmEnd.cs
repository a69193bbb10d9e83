namespace Quillo.ContentBuild.Films;

/// <summary>The last picture: the product, and what the cat thinks of it.</summary>
internal sealed record FilmEnd
{
    public required IReadOnlyList<FilmThing> Product { get; set; }

    public required FilmThing Cat { get; set; }

    /// <summary>What the clip has left on the cat's head.</summary>
    public FilmThing? Wears { get; set; }

    /// <summary>Gets no paw.</summary>
    public required IReadOnlyList<FilmThing> First { get; set; }

    /// <summary>Gets five.</summary>
    public required IReadOnlyList<FilmThing> Second { get; set; }
}

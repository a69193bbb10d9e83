namespace Quillo.ContentBuild.Films;

/// <summary>
/// A clip of the street as its author writes it. Places are in pixels from the upper left corner of a picture of
/// 1334 × 750, times in seconds. Sprites are those of the film's own atlas, or of the one that all films share.
/// </summary>
internal sealed record Film
{
    /// <summary>The ground of the last picture.</summary>
    public required string Last { get; set; }

    /// <summary>Texts that stand in the scene.</summary>
    public IReadOnlyList<FilmSign> Signs { get; set; } = [];

    /// <summary>From back to front.</summary>
    public required IReadOnlyList<FilmActor> Actors { get; set; }

    /// <summary>What is heard when.</summary>
    public IReadOnlyList<FilmSound> Sounds { get; set; } = [];

    public required FilmEnd End { get; set; }
}

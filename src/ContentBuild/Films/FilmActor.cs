namespace Quillo.ContentBuild.Films;

/// <summary>A picture that moves.</summary>
internal sealed record FilmActor
{
    public required string Sprite { get; set; }

    /// <summary>Other pictures of the same actor.</summary>
    public IReadOnlyList<FilmSwap> Swap { get; set; } = [];

    /// <summary>Motion that goes to and fro beside the keys.</summary>
    public IReadOnlyList<FilmSway> Sway { get; set; } = [];

    public FilmWing? Wing { get; set; }

    public required IReadOnlyList<FilmKey> Keys { get; set; }
}

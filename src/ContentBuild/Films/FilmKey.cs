using System.Numerics;

namespace Quillo.ContentBuild.Films;

/// <summary>Where an actor is at a time, and how it gets there.</summary>
internal sealed record FilmKey
{
    public required float At { get; set; }

    public required float X { get; set; }

    public required float Y { get; set; }

    public float Scale { get; set; } = 1;

    public float Sx { get; set; } = 1;

    public float Sy { get; set; } = 1;

    public bool Mirror { get; set; }

    /// <summary>In degrees, clockwise.</summary>
    public float Turn { get; set; }

    public float Alpha { get; set; } = 1;

    /// <summary>The height of the arc on the way here.</summary>
    public float Hop { get; set; }

    /// <summary>"in", "out", "lin" or "hold"; softly at both ends when left out.</summary>
    public string Ease { get; set; } = "";

    public Vector2 Size => new((Mirror ? -1 : 1) * Scale * Sx, Scale * Sy);

    public string EaseName => Ease switch
    {
        "in" => "in-quad",
        "out" => "out-quad",
        "lin" => "linear",
        "hold" => "hold",
        "" => "in-out-sine",
        _ => throw new ContentException($"'{Ease}' is no ease of a film."),
    };
}

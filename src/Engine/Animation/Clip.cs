namespace Quillo.Engine.Animation;

/// <summary>One motion of an object and those below it: the state of an animator, or the action of a figure.</summary>
public sealed class Clip
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }

    /// <summary>The clip that plays when this one has ended.</summary>
    public string? Next { get; init; }

    /// <summary>The parameter that starts this clip beside the others, such as "open" or "index=3".</summary>
    public string? When { get; init; }

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<ClipMark> Marks { get; init; } = [];

    /// <summary>Where it is written.</summary>
    public string Source { get; init; } = "";

    internal IReadOnlyList<ClipTrack> Tracks { get; init; } = [];

    public override string ToString() => $"{Name} ({Source})";
}

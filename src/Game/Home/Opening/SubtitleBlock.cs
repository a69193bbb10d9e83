namespace Quillo.Game.Home.Opening;

/// <summary>A line below a film, with its seconds from the film's start.</summary>
public sealed record SubtitleBlock(int Index, double From, double To, string Text)
{
    /// <summary>Stands for the time between two lines.</summary>
    public static SubtitleBlock Blank { get; } = new(0, 0, 0, "");

    public double Length => To - From;
}

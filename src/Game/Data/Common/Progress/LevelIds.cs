namespace Quillo.Game.Data.Common.Progress;

/// <summary>The levels in which the player learns to play, which many features name.</summary>
public static class LevelIds
{
    public const int First = 1011;
    public const int Second = 1021;
    public const int Third = 1031;
}

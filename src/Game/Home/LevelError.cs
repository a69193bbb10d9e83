namespace Quillo.Game.Home;

/// <summary>Why something can't be bought.</summary>
public enum LevelError
{
    Success = 0,
    NodeNotOpen = 1,
    LackRes = 2,
}

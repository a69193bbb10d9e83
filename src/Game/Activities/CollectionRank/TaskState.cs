namespace Quillo.Game.Activities.CollectionRank;

/// <summary>How far the player is with the treats on the way.</summary>
public enum TaskState
{
    NoComplete = 1,
    CanClame = 2,
    ClamedAll = 3,
}

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>A place in the race.</summary>
/// <param name="UserId">The neighbour's row in the table, counted from 1; -1 for the player.</param>
/// <param name="Score">All that was collected.</param>
public readonly record struct RankData(int UserId, int Score)
{
    public const int Player = -1;

    public bool IsPlayer => UserId == Player;
}

namespace Quillo.Game.Activities;

/// <summary>A level without end, with ranks. No such event runs yet.</summary>
public sealed class EndlessActivityModel
{
    /// <summary>The home has told of it by itself.</summary>
    public bool IsAutoOpenEndless => false;

    /// <summary>It is over, and its rewards can be fetched.</summary>
    public bool IsActivityInReward => false;

    /// <summary>Whether the home should tell of it now.</summary>
    public bool GetAutoOpenState() => false;

    /// <summary>Fetches what the player's rank has earned.</summary>
    public void RequestRankingListReward()
    {
    }
}

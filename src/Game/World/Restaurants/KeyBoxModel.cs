namespace Quillo.Game.World.Restaurants;

/// <summary>A box of keys to look at: how many lie in it, and how many open the round behind it.</summary>
public sealed class KeyBoxModel(int currentKeyCount, int targetKeyCount)
{
    public int CurrentKeyCount { get; set; } = currentKeyCount;

    public int TargetKeyCount { get; set; } = targetKeyCount;

    /// <summary>The cell on which it stands, if there is one.</summary>
    public LevelModel? TheLevelModel { get; set; }

    /// <summary>A tap on it opens nothing.</summary>
    public bool JustForDisplay { get; set; } = true;
}

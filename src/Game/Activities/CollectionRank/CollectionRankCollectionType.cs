namespace Quillo.Game.Activities.CollectionRank;

/// <summary>What is collected in levels.</summary>
public enum CollectionRankCollectionType
{
    None = 0,

    /// <summary>A guest who is served in good time gives one.</summary>
    Smile = 1,

    // Levels do not count these yet.
    Food = 2,
    Drink = 3,
}

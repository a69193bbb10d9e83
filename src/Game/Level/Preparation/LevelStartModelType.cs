namespace Quillo.Game.Level.Preparation;

/// <summary>For what a level is started.</summary>
public enum LevelStartModelType
{
    Normal = 0,
    MasterCup = 1,

    /// <summary>Boosts that other events give don't work there.</summary>
    Challenge = 2,

    /// <summary>The event of a level that runs is over, and no boost would bring anything.</summary>
    Over = 3,
}

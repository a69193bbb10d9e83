namespace Quillo.Game.World.Levels.Start;

/// <summary>For what a level is started.</summary>
public enum LevelStartModelType
{
    Normal = 0,
    MasterCup = 1,
}

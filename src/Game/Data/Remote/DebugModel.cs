namespace Quillo.Game.Data.Remote;

/// <summary>What developers switch for the running game. Players never see any of it.</summary>
public sealed class DebugModel
{
    /// <summary>The tools stay away, as for a film of the game.</summary>
    public bool CloseDebug { get; set; }

    /// <summary>Features show from the first level on.</summary>
    public bool OpenAllModule { get; set; }

    /// <summary>How large windows are on screens that are nearly square; 0 for what their table says.</summary>
    public float WindowScale { get; set; }

    /// <summary>Whose levels are played; -1 for those of the player's own group.</summary>
    public int DebugLevelGroup { get; set; } = -1;

    /// <summary>Whose videos are offered; -1 for those of the player's own group.</summary>
    public int DebugADGroup { get; set; } = -1;
}

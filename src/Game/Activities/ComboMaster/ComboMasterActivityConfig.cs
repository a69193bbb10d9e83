namespace Quillo.Game.Activities.ComboMaster;

/// <summary>For whom the event opens.</summary>
public sealed class ComboMasterActivityConfig
{
    /// <summary>The level that must have been won.</summary>
    public int PlayerMinLevel { get; set; }
}

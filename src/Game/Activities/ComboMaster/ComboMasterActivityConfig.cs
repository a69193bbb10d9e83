using Quillo.Game.Data;

namespace Quillo.Game.Activities.ComboMaster;

/// <summary>For whom the event opens.</summary>
public sealed class ComboMasterActivityConfig
{
    /// <summary>The level that must have been won.</summary>
    [Level] public int PlayerMinLevel { get; set; }
}

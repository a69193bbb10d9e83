namespace Quillo.Game.Level.Host;

/// <summary>A mistake that a level forbids and that was made.</summary>
public enum GameFailedTypeEnum
{
    E_None = 0,

    /// <summary>Food was thrown away.</summary>
    E_Drop = 1,

    /// <summary>Food was burnt.</summary>
    E_Burnt = 2,

    /// <summary>A guest left angry.</summary>
    E_Leave = 3,

    E_All = 4,
}

namespace Quillo.Game.Data.ConfigHub;

/// <summary>Whether a module stays with the group whose configuration it uses.</summary>
public enum CacheOperate
{
    /// <summary>Leave it as it is.</summary>
    None = 0,

    /// <summary>Stay with the group in use, unless the module already stays with one.</summary>
    UseCache = 1,

    /// <summary>Move to the group that the server named last, and stay with it.</summary>
    UpdateCache = 2,
}

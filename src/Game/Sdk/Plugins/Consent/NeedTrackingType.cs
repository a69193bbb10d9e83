namespace Quillo.Game.Sdk.Plugins.Consent;

/// <summary>Whether the system has to ask the player before they are followed from one program to the next.</summary>
public enum NeedTrackingType
{
    /// <summary>It has no such question.</summary>
    NULL = 0,

    NEED = 1,

    /// <summary>The player has answered.</summary>
    ALREADY = 2,
}

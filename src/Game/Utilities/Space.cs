namespace Quillo.Game.Utilities;

/// <summary>What a place or a size counts from.</summary>
public enum Space
{
    World,

    /// <summary>The object's parent.</summary>
    Self,
}

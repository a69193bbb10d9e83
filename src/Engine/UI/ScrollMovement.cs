namespace Quillo.Engine.UI;

/// <summary>What a scroll view does at its ends.</summary>
public enum ScrollMovement
{
    /// <summary>Gives way and springs back.</summary>
    Elastic,
    Clamped,
}

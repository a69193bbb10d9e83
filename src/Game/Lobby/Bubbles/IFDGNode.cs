using System.Numerics;

namespace Quillo.Game.Lobby.Bubbles;

/// <summary>A widget that makes room for others.</summary>
public interface IFDGNode
{
    /// <summary>How wide it is, taken as a disc.</summary>
    float Size { get; }

    /// <summary>It stays where it is.</summary>
    bool IsPin { get; }

    int GetId();

    /// <summary>Its place below its parent.</summary>
    Vector2 GetPosition();
}

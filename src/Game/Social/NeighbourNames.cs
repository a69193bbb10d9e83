using Quillo.Protocol;

namespace Quillo.Game.Social;

/// <summary>Everybody of the street is called in the player's language as they are on their card.</summary>
public static class NeighbourNames
{
    /// <summary>A text.</summary>
    public static string NameKey(this Neighbour neighbour) => $"&key.Card_{neighbour.Key}_name";
}

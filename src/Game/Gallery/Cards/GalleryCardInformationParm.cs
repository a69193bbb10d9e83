using System.Numerics;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery.Cards;

/// <summary>What the window that shows a card large needs.</summary>
/// <param name="Cfg">The card.</param>
/// <param name="Cards">The cards beside it, through which the player can turn.</param>
/// <param name="Index">Its place among them.</param>
public sealed record GalleryCardInformationParm(CardConfig Cfg, IReadOnlyList<CardConfig>? Cards, int Index)
{
    /// <summary>Where the card stands on its shelf, from which it comes.</summary>
    public Vector2? Place { get; init; }
}

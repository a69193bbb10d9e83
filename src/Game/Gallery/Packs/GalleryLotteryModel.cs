using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery.Packs;

/// <summary>A card that the player has got.</summary>
/// <param name="CardConfig">Its row.</param>
/// <param name="HaveBeenOwned">It was in the album before, and broke into fragments.</param>
/// <param name="Debris">How many fragments it gave.</param>
public sealed record GalleryLotteryModel(CardConfig CardConfig, bool HaveBeenOwned, int Debris);

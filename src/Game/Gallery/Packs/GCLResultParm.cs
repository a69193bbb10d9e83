namespace Quillo.Game.Gallery.Packs;

/// <summary>What the window in which a pack is opened needs.</summary>
/// <param name="Result">The cards, which the player has already.</param>
/// <param name="Guide">A guide has led to the pack, and goes on when it is open.</param>
/// <param name="Picture">The pack's sprite.</param>
public sealed record GCLResultParm(IReadOnlyList<GalleryLotteryModel> Result, bool Guide, string Picture);

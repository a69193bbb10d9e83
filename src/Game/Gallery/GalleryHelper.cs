using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Gallery;

/// <summary>What several parts of the album ask for.</summary>
public static class GalleryHelper
{
    /// <summary>Whether the pictures of a puzzle are here.</summary>
    public static bool IsPuzzleResAvailable(int galleryPuzzleType) => Manager<VersionManager>.Instance.IsHere(BundleOf(galleryPuzzleType));

    /// <summary>The file in which the pictures of a puzzle come.</summary>
    public static string BundleOf(int galleryPuzzleType) => $"spriteatlas/activities/gallerypuzzle{galleryPuzzleType}atlas.ab";
}

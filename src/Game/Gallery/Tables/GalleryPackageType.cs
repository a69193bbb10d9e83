namespace Quillo.Game.Gallery.Tables;

/// <summary>The kinds of card packs.</summary>
public enum GalleryPackageType
{
    None = -1,
    Normal = 1,
    Puzzle = 2,
    Fixed = 3,
    Guide = 4,
}

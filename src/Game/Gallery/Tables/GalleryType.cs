namespace Quillo.Game.Gallery.Tables;

/// <summary>The parts of the album.</summary>
public enum GalleryType
{
    None = -1,
    RESTAURANT = 1,
    NPC = 2,
    ACHIEVEMENT = 3,
    PUZZLE = 4,
    ACTIVITY = 1024,
}

namespace Quillo.Game.Gallery.Tables;

/// <summary>The colours of card fragments.</summary>
public enum GalleryDebrisType
{
    Blue = 1,
    Red = 2,
    Yellow = 3,
    Maple = 1024,
}

namespace Quillo.Game.Gallery.Tables;

/// <summary>What stands on a plate of the card table.</summary>
public enum GalleryRotaryTableType
{
    Item = 1,
    CardBag = 2,
}

namespace Quillo.Game.Gallery.Tables;

/// <summary>What the card shop sells.</summary>
public enum GalleryShopType
{
    CardBag = 1,
    RotaryTable = 2,
}

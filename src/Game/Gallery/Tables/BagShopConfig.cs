using Quillo.Game.Data;

namespace Quillo.Game.Gallery.Tables;

/// <summary>An offer of the card shop.</summary>
public sealed class BagShopConfig
{
    public int Id { get; set; }
    [OneOf(typeof(GalleryShopType))] public int IdType { get; set; }

    /// <summary>The card table on offer. A pack is always the one that is on sale.</summary>
    [Row("rotarytable", When = "IdType=2")] public int IdNum { get; set; }

    public string PictureRes { get; set; } = "";
    public string BeginTime { get; set; } = "";
    public string EndTime { get; set; } = "";

    public GalleryShopType GalleryShopType => (GalleryShopType)IdType;
}

namespace Quillo.Game.Gallery.Tables;

/// <summary>A row that has its place in the album.</summary>
public interface IFullTypeCfg
{
    int ID { get; }

    GalleryType GalleryType { get; }

    int GalleryPuzzleType { get; }

    /// <summary>The room of a restaurant, or -1.</summary>
    int GalleryMapRoom { get; }

    GalleryCardType GalleryCardType { get; }
}

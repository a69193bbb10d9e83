using Quillo.Game.Data;

namespace Quillo.Game.Gallery.Tables;

/// <summary>What kinds of cards a part of the album holds.</summary>
public sealed class PictureTypeConfig
{
    [OneOf(typeof(GalleryType))] public int PicType { get; set; }
    [OneOf(typeof(GalleryCardType))] public IReadOnlyList<int> CardType { get; set; } = [];
    public IReadOnlyList<string> ProbabilityControlType { get; set; } = [];

    public GalleryType GalleryType => (GalleryType)PicType;
}

using Quillo.Game.Data;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>A card in the album of a seasonal event.</summary>
public sealed class GalleryActivityCardConfig
{
    public int CardId { get; set; }

    /// <summary>Whose album it belongs to.</summary>
    [Row("albums/activityconfig")] public string ActivityType { get; set; } = "";

    /// <summary>Its picture in the album's atlas.</summary>
    [Sprite("{Atlas}/*"), Sprite("{Atlas}/*-gap")]
    public string ImageName { get; set; } = "";

    /// <summary>Whether it is eaten; animals and candles are not.</summary>
    public bool IsDish { get; set; }

    /// <summary>A text, like the line that it says.</summary>
    [Text] public string CardName { get; set; } = "";

    [Text] public string Desc { get; set; } = "";
}

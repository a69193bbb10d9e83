namespace Quillo.Game.Gallery.Holidays;

/// <summary>A card in the album of a seasonal event.</summary>
public sealed class GalleryActivityCardConfig
{
    public int CardId { get; set; }

    /// <summary>Whose album it belongs to.</summary>
    public string ActivityType { get; set; } = "";

    /// <summary>Its picture in the album's atlas.</summary>
    public string ImageName { get; set; } = "";

    /// <summary>Whether it is eaten; animals and candles are not.</summary>
    public bool IsDish { get; set; }

    /// <summary>A text, like the line that it says.</summary>
    public string CardName { get; set; } = "";

    public string Desc { get; set; } = "";
}

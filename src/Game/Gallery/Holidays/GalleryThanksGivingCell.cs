using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>A card's place in the harvest album: raw dough, or a baked biscuit when the player has the card.</summary>
/// <param name="slot">Its object.</param>
public sealed class GalleryThanksGivingCell(SceneObject slot)
{
    private const int Most = 18;

    public SceneObject Slot => slot;

    public GalleryActivityCardConfig? Card { get; private set; }

    /// <summary>The places on a page, as many as there are.</summary>
    /// <param name="group">The page.</param>
    public static IReadOnlyList<GalleryThanksGivingCell> FindAll(SceneObject group) =>
    [
        .. Enumerable.Range(1, Most)
            .Select(number => group.Find($"ThanksgivingGalleryCell{number}"))
            .OfType<SceneObject>()
            .Select(static slot => new GalleryThanksGivingCell(slot)),
    ];

    /// <summary>Lays the cards of an album on its places. A place too many stays as it is, a card too many is left out.</summary>
    public static IReadOnlyList<GalleryThanksGivingCell> ShowAll(SceneObject group, GalleryActivityModel album)
    {
        var cells = FindAll(group);
        foreach (var (cell, card) in cells.Zip(album.Cards))
            cell.Init(album.Config, card);
        return cells;
    }

    public void Init(GalleryActivityConfig album, GalleryActivityCardConfig card)
    {
        Card = card;
        Find("NormalState/Picture").Get<Image>()!.Sprite = album.CardSprite(card.ImageName);
        Find("DisabledState/Shape").Get<Image>()!.Sprite = album.CardSprite(card.ImageName + "-gap");
        Refresh();
    }

    /// <summary>Shows whether the player has the card now.</summary>
    public void Refresh()
    {
        var isOwned = Card is not null && Manager<GalleryActivityModelManager>.Instance.IsMyCard(Card.CardId);
        Find("NormalState").SetActive(isOwned);
        Find("DisabledState").SetActive(!isOwned);
        Find("SelectedState").SetActive(false);
    }

    /// <summary>Leaves out what the player does not have.</summary>
    public void HideMissing() => Find("DisabledState").SetActive(false);

    /// <summary>Marks the place of a card that the player thinks about.</summary>
    public void Select() => Find("SelectedState").SetActive(true);

    private SceneObject Find(string part) => slot.Find("Whole/" + part)!;
}

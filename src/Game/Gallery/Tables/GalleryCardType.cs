/*
 * Numbers the kinds of card; CardConfig casts its CardType column straight to these values.
 */
namespace Quillo.Game.Gallery.Tables;

/// <summary>What a card shows.</summary>
public enum GalleryCardType
{
    None = -1,
    COOKER = 1,
    FOOD = 2,
    MENU = 3,
    NPC = 4,
    ACHIEVEMENT = 5,
    PUZZLE = 6,
    ACTIVITY = 1024,
}

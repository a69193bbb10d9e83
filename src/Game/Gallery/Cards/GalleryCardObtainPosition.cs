namespace Quillo.Game.Gallery.Cards;

/// <summary>How the player came by a card.</summary>
public enum GalleryCardObtainPosition
{
    /// <summary>Paid for with fragments.</summary>
    Debris = 0,

    Achievement = 1,
    LotteryFree = 2,
    Lottery = 3,
    Spin = 4,
}

/*
 * Reports a changed fragment count by colour, with the number after the change and the signed
 * difference, negative when fragments are paid.
 */
using Quillo.Game.Events;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Wallets;

namespace Quillo.Game.Gallery.Cards;

public sealed class DebrisChangedEvent(GalleryDebrisType galleryDebrisType, int currentNumber, int changedNumber)
    : WalletChangedEvent(EventType, currentNumber, changedNumber), INamedEvent
{
    public static string EventType => "DEBRIS_CHANGED";

    public GalleryDebrisType GalleryDebrisType { get; } = galleryDebrisType;
}

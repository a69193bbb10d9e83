using Quillo.Game.Events;

namespace Quillo.Game.Gallery.Cards;

/// <summary>The player has a card that was not in the album before.</summary>
public sealed class GalleryGetNewCardEvent<T>(string type, T cardConfig) : BaseEvent(type)
{
    public T CardConfig { get; } = cardConfig;
}

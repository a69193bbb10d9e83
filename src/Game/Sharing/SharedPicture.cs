/*
 * Fills in a picture before it is shared: Show sets the caption, the house front and the card one
 * after another, and passes over a part whose object is not found, so pictures with and without
 * these places can use the same code.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.Sharing;

/// <summary>A picture that is drawn to be shared. Some have room for a few words, and for a restaurant.</summary>
public sealed class SharedPicture : Behaviour
{
    private static readonly Vector2 Border = new(52, 56);
    private static readonly Vector2 LargestCard = new(460, 300);

    public void Show(string caption, string front, Sprite? card)
    {
        if (Object.Find("Caption") is { } words)
            words.Get<Label>()!.Text = caption;
        if (front.Length > 0 && Object.Find("Front") is { } house)
            house.Get<Image>()!.Sprite = Stage.Assets.Sprite("NewPlaceAtlas/" + front, nameof(SharedPicture));
        if (card is not null && Object.Find("Mount") is { } mount)
            Frame(mount, card);
    }

    private static void Frame(SceneObject mount, Sprite card)
    {
        var image = mount.Find("Card")!.Get<Image>()!;
        image.Sprite = card;
        // The smaller ratio keeps the card's proportions and fits it into LargestCard. A card of
        // 920 by 300 gets min(0.5, 1), so it becomes 460 by 150 and the mount 512 by 206. A card
        // smaller than the limit is enlarged.
        image.Transform.Size = card.Size * MathF.Min(LargestCard.X / card.Size.X, LargestCard.Y / card.Size.Y);
        mount.Transform.Size = image.Transform.Size + Border;
    }
}

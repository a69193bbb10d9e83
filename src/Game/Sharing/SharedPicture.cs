using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.Sharing;

/// <summary>A picture that is drawn to be shared. Some have room for a few words, and for a restaurant.</summary>
public sealed class SharedPicture : Behaviour
{
    public void Show(string caption, string front)
    {
        if (Object.Find("Caption") is { } words)
            words.Get<Label>()!.Text = caption;
        if (front.Length > 0 && Object.Find("Front") is { } house)
            house.Get<Image>()!.Sprite = Stage.Assets.Sprite("NewPlaceAtlas/" + front, nameof(SharedPicture));
    }
}

using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.Social.Letters;

/// <summary>Frees a picture of the web together with the place that shows it.</summary>
internal sealed class FetchedPicture : Behaviour
{
    private Sprite? _picture;

    public void Take(Sprite picture) => _picture = picture;

    protected override void OnDestroyed() => _picture?.Page.Dispose();
}

using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Game.Gallery.Shop;

/// <summary>Shows the pack on sale at the album's way into the card shop. It hops while something is free there.</summary>
public sealed class GalleryPackButton : Behaviour, IUpdate
{
    private bool? _isFree;

    public void Update()
    {
        var isFree = GalleryEntry.IsAnythingFree();
        if (isFree == _isFree)
            return;
        _isFree = isFree;
        Object.Find("cardPackageImage")!.Get<Animator>()!.Play(isFree ? "hop" : "still");
        Object.Find("cardPackageImage/Pack")!.Get<Image>()!.Sprite =
            Stage.Assets.Sprite("UICommon/" + Manager<GalleryModelManager>.Instance.GetCardBagConfig().PictureName, Name);
        Object.Find("Button/Text")!.Get<Label>()!.Text = isFree ? "&key.UI_common_free" : "&key.UI_album_packs";
    }
}

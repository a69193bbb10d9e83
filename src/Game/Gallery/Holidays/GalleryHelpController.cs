using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Holidays;

/// <summary>How cards come into the album. Any tap closes it.</summary>
public sealed class GalleryHelpController : UIWindowController
{
    public static void Open() => Manager<UIManager>.Instance.OpenCookingWindow("Gallery/GalleryHelp", UIWindowType.PopupTip);

    public override bool OnBack()
    {
        Leave(GetItem("ROOT"));
        return true;
    }

    protected override void PrivateAwake() => BindEvent("ROOT/Reach", _ => OnBack());
}

using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.FoodStreet;

/// <summary>The time of the Food Street is over; its levels go on for single pay, and so does whoever wanted to play.</summary>
public sealed class FS_EndedController : UIWindowController
{
    private const string Panel = "BaseBoard";

    private Action? _goOn;

    /// <param name="goOn">Runs when the player has agreed; not for the back key.</param>
    public static void Open(Action goOn) =>
        Manager<UIManager>.Instance.OpenHomeWindow<FS_EndedController>(UINameConst.FS_Ended, window => window._goOn = goOn);

    protected override void PrivateAwake() => BindEvent(Panel + "/ButtonGroup/ConfirmButton", _ => Leave(GetItem(Panel), closed: _goOn));

    protected override void OnOpenWindow()
    {
        var street = Manager<FSModel>.Instance;
        GetItem<Label>(Panel + "/Text")!.Text = street.GetEndText();
        StreetPictures.ShowFront(GetItem<Image>(Panel + "/View/Stage/Truck")!, street.ShownFSInfo, isClosed: true);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }
}

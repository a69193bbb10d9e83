using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.FoodStreet;

/// <summary>The time of the Food Street is over; its levels go on for single pay.</summary>
public sealed class FS_EndedController : UIWindowController
{
    private const string Panel = "BaseBoard";

    protected override void PrivateAwake() => BindEvent(Panel + "/ButtonGroup/ConfirmButton", _ => Leave(GetItem(Panel)));

    protected override void OnOpenWindow()
    {
        var street = Manager<FSModel>.Instance;
        GetItem<Label>(Panel + "/Text")!.Text = street.GetEndText();
        StreetPictures.ShowFront(GetItem<Image>(Panel + "/View/Stage/Truck")!, street.ShownFSInfo, isClosed: true);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }
}

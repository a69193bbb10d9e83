using Quillo.Engine.Drawing;
using Quillo.Game.UI;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.FoodStreet;

/// <summary>The time of the Food Street is over; its levels go on for single pay.</summary>
public sealed class FS_EndedController : UIWindowController
{
    private const string Panel = "BaseBoard";

    protected override void PrivateAwake() => BindEvent(Panel + "/ButtonGroup/ConfirmButton", _ => Leave(GetItem(Panel)));

    protected override void OnOpenWindow(object[] arguments)
    {
        StreetPictures.ShowFront(GetItem<Image>(Panel + "/View/Stage/Truck")!, Manager<FSModel>.Instance.ShownFSInfo, isClosed: true);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }
}

using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>Stands in for a window that is still being built.</summary>
public sealed class UIInDevelopingController : UIWindowController
{
    protected override void PrivateAwake() => BindEvent("BtnClose", _ => CloseWindowWithinUIMgr(destroy: true));
}

/*
 * Opens as a home window by its name constant; both of its buttons do the same, closing and
 * destroying it without any answer to a caller.
 */
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Notices;

/// <summary>Stands where something is still being built.</summary>
public sealed class UIInDevelopingController : UIWindowController
{
    public static void Open() => Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIInDeveloping);

    protected override void PrivateAwake()
    {
        BindEvent("Board/BtnClose", _ => CloseWindowWithinUIMgr(destroy: true));
        BindEvent("Board/OKButton", _ => CloseWindowWithinUIMgr(destroy: true));
    }
}

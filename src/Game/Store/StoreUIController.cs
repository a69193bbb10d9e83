using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store;

/// <summary>The store is still being built: whoever sends the player there says so.</summary>
public static class StoreUIController
{
    public static void Open() => Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIInDeveloping);
}

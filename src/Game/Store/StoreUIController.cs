using Quillo.Game.UI;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Store;

/// <summary>The store is still being built. Until it opens, whoever lacks gems hears where else they come from.</summary>
public static class StoreUIController
{
    /// <summary>Buttons that lead only to the store hide without it.</summary>
    public static bool IsThere => false;

    public static void Open() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_lack_gems" });
}

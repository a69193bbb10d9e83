/*
 * Maps window names to the type and layer they are registered with. The table is built once, when
 * the class is first used, and is exposed read-only; each entry gets its value from In, so an
 * entry chooses only its layer.
 */
using static Quillo.Game.UI.Windows.UINameConst;

namespace Quillo.Game.UI.Windows;

/// <summary>All windows that are opened by name.</summary>
internal static class WindowRegistry
{
    /// <summary>
    /// Keys match by exact, case-sensitive text. The initializer assigns through the indexer, so a
    /// name listed twice would not throw: the later layer would silently replace the earlier one.
    /// </summary>
    public static IReadOnlyDictionary<string, WindowInfo> All { get; } = new Dictionary<string, WindowInfo>
    {
        [UIDecorationMain] = In(UIWindowLayer.Normal),
        [GameLevelSelectionMain] = In(UIWindowLayer.Normal),
        [UIWaiting] = In(UIWindowLayer.Waiting),
        [UIMsgBox] = In(UIWindowLayer.Tips),
        [UIMsgBoxWithTexture] = In(UIWindowLayer.Tips),
        [UIInDeveloping] = In(UIWindowLayer.Tips),
        [FS_Download] = In(UIWindowLayer.Tips),
        [FS_PopUp] = In(UIWindowLayer.Tips),
        [FS_UIMsgBoxWithTexture] = In(UIWindowLayer.Tips),
        [FS_Ended] = In(UIWindowLayer.Tips),
        [FS_UIMsgBoxLackCoins] = In(UIWindowLayer.Tips),
        [FS_NewRestaurant] = In(UIWindowLayer.Tips),
        [FS_SuperPackPopup] = In(UIWindowLayer.Tips),
        [UICurrencyGroup] = In(UIWindowLayer.ForeGround),
        [FS_UICurrencyGroup] = In(UIWindowLayer.ForeGround),
        [UIStory] = In(UIWindowLayer.ForeGround),
        [UIGuidePortrait] = In(UIWindowLayer.Guide),
        [UITransitionToBluePrint] = In(UIWindowLayer.Guide),
        [UIFinishedRoomSaveShare] = In(UIWindowLayer.Normal),
        [UIPublicRewardNormal] = In(UIWindowLayer.Normal),
        [UIPublicRewardBest] = In(UIWindowLayer.Normal),
        [GiftGroup] = In(UIWindowLayer.Normal),
        [UICameraDebug] = In(UIWindowLayer.Effect),
        [UIPromotionPackPublicRewardPanel] = In(UIWindowLayer.Tips),
        [UIPromotionPackMsg] = In(UIWindowLayer.Tips),
        [UIPublicTextFly] = In(UIWindowLayer.Effect),
    };

    /// <summary>
    /// Fixes the type to PopupTip for every entry, so a window that needs Normal or Fixed can't be
    /// registered through this helper.
    /// </summary>
    private static WindowInfo In(UIWindowLayer layer) => new(UIWindowType.PopupTip, layer);
}

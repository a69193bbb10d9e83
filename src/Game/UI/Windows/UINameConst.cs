/*
 * Holds the string keys by which windows are opened. Each constant equals its own identifier
 * through nameof, so renaming a member also changes the string. UIRoot.CreateWindow builds both
 * the template path and the controller's class name from such a string, and WindowRegistry.All
 * uses these constants as keys for a window's type and layer. A rename therefore has to go
 * together with the template and the class.
 */
namespace Quillo.Game.UI.Windows;

/// <summary>The names of windows that are opened by name.</summary>
public static class UINameConst
{
    public const string GameLevelSelectionMain = nameof(GameLevelSelectionMain);
    public const string UIFinishedRoomSaveShare = nameof(UIFinishedRoomSaveShare);
    public const string UIDecorationMain = nameof(UIDecorationMain);
    public const string UIWaiting = nameof(UIWaiting);
    /// <summary>
    /// With no slash in it, the whole name counts: CreateWindow looks for a template called
    /// UIMsgBox, or first UIMsgBox_PAD on a tablet-shaped screen, and for the class
    /// UIMsgBoxController.
    /// </summary>
    public const string UIMsgBox = nameof(UIMsgBox);
    public const string UIMsgBoxWithTexture = nameof(UIMsgBoxWithTexture);
    public const string UIInDeveloping = nameof(UIInDeveloping);
    public const string UICurrencyGroup = nameof(UICurrencyGroup);
    public const string UIStory = nameof(UIStory);
    public const string UIGuidePortrait = nameof(UIGuidePortrait);
    public const string UITransitionToBluePrint = nameof(UITransitionToBluePrint);
    public const string UIPublicRewardNormal = nameof(UIPublicRewardNormal);
    public const string UIPublicRewardBest = nameof(UIPublicRewardBest);
    public const string UICameraDebug = nameof(UICameraDebug);
    public const string UIPromotionPackPublicRewardPanel = nameof(UIPromotionPackPublicRewardPanel);
    public const string UIPromotionPackMsg = nameof(UIPromotionPackMsg);
    public const string UIPublicTextFly = nameof(UIPublicTextFly);
    public const string UITransitionToBrush = nameof(UITransitionToBrush);
    public const string UITransitionToCar = nameof(UITransitionToCar);
    public const string GiftGroup = nameof(GiftGroup);
    /// <summary>
    /// The prefix is part of the key, so this and UIDecorationMain are two separate names, each
    /// with its own controller class.
    /// </summary>
    public const string FS_UIDecorationMain = nameof(FS_UIDecorationMain);
    public const string FS_UICurrencyGroup = nameof(FS_UICurrencyGroup);
    public const string FS_BuyEnergy = nameof(FS_BuyEnergy);
    public const string FS_Exit = nameof(FS_Exit);
    public const string FS_LevelProperty = nameof(FS_LevelProperty);
    public const string FS_Download = nameof(FS_Download);
    public const string FS_PopUp = nameof(FS_PopUp);
    public const string FS_SuperPackPopup = nameof(FS_SuperPackPopup);
    public const string FS_ShopPurchase = nameof(FS_ShopPurchase);
    public const string FS_NewRestaurant = nameof(FS_NewRestaurant);
    public const string FS_UIMsgBoxWithTexture = nameof(FS_UIMsgBoxWithTexture);
    public const string FS_Ended = nameof(FS_Ended);
    public const string FS_UIMsgBoxLackCoins = nameof(FS_UIMsgBoxLackCoins);
}

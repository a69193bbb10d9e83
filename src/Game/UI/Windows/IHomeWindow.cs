using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Cooking;

namespace Quillo.Game.UI.Windows;

/// <summary>The home's window, as those know it who open their own over it.</summary>
public interface IHomeWindow
{
    /// <summary>The home's window while it is open.</summary>
    static IHomeWindow? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindowByPath<UIWindow>(UINameConst.UIDecorationMain) is IHomeWindow { IsOpen: true } home ? home : null;

    SceneObject Object { get; }

    bool IsOpen { get; }

    /// <summary>Nothing lies over the home, and the player is neither busy with a place in it nor leaving.</summary>
    bool IsInFront { get; }

    /// <summary>The way to the Food Street; null when the player is there.</summary>
    SceneObject? StreetButton { get; }

    /// <summary>Whether the buttons around the room answer now. When not, the broom waves: it comes first.</summary>
    bool IfCanClickButton();

    /// <summary>Windows over the room hide its buttons and counters, and show them again when they close.</summary>
    void ShowRoomInfo(bool show, bool ignoreCurrency = false);

    /// <summary>The place to which a boost flies.</summary>
    Vector2 ShelfOf(BoostTypeEnum boost);

    /// <summary>Points at the way to the first level.</summary>
    void ShowGotoTinyGameGuide();

    /// <summary>Points at the way to a new restaurant of the Food Street.</summary>
    bool TryShowEnterFSCookingGuide();
}

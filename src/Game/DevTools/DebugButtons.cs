/*
 * Gives certain windows a click that leads to the developers' page, by listening to
 * `UIManager.Opening`. `AddTo` hears the name of an opening window, `FindPlace` picks the object
 * to click, and `Open` answers the click. In levels that object is made from a template when the
 * window has none.
 */
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data.Remote;
using Quillo.Game.Home.Guides;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.DevTools;

/// <summary>For hands that are on the mouse: the logo on the front, the stars at home and a button in levels open the developers' page.</summary>
public static class DebugButtons
{
    private const string InLevel = "DebugButton";
    private const string InLevelUi = "UI/Cooking/Common/GameDebugButton";

    private static UIManager Windows => Manager<UIManager>.Instance;

    public static void Add() => Windows.Opening += AddTo;

    private static void AddTo(string name)
    {
        // A place that has a `Button` already is left alone, so a window that opens again gets no
        // second handler.
        if (Windows.GetOpenedWindowByPath<UIWindow>(name)?.Object is { } window && FindPlace(name, window) is { } place && place.Get<Button>() is null)
            place.Add<Button>().Clicked += Open;
    }

    private static SceneObject? FindPlace(string name, SceneObject window) => name switch
    {
        "Common/Login" => window.Find("Logo"),
        UINameConst.UICurrencyGroup or UINameConst.FS_UICurrencyGroup => window.Find("StarButton"),
        "Common/GameUI" when !Manager<DebugModel>.Instance.CloseDebug => window.Find(InLevel) ?? Make(window),
        _ => null,
    };

    private static SceneObject? Make(SceneObject window)
    {
        var button = Stage.Current.Templates.Make(InLevelUi, window);
        // `FindPlace` looks for this name before it makes another button.
        button?.Name = InLevel;
        return button;
    }

    private static void Open()
    {
        // While a guide shows, the click does nothing.
        if (!GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide())
            GameDebugUIController.Open();
    }
}

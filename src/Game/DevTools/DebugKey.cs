/*
 * Toggles the developers' page when its key is pressed, asking the window manager on each update
 * whether the page is open.
 */
using Quillo.Engine.Objects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.DevTools;

/// <summary>Opens and closes the developers' page.</summary>
public sealed class DebugKey : Behaviour, IUpdate
{
    private const string Key = "F12";

    public void Update()
    {
        if (!Stage.Keys.WasPressed(Key))
            return;
        var windows = Manager<UIManager>.Instance;
        // Opening goes through `GameDebugUIController.Open`, so its conditions hold for the key
        // too.
        if (windows.GetOpenedWindowByPath<GameDebugUIController>(GameDebugUIController.Path) is { IsOpen: true } page)
            windows.CloseWindow(page, destroy: true);
        else
            GameDebugUIController.Open();
    }
}

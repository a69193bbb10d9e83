/*
 * Opens the login window as the scene is entered and clears it on leaving, behind a loading
 * screen. OpenAnew swaps the window without leaving the scene.
 */
using Quillo.Game.States.Scenes;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Start.Scenes;

/// <summary>The restaurant front with the way into the game.</summary>
public sealed class SceneFsmLogin : FsmState<SceneFsm>
{
    private const string Window = "Common/Login";

    /// <summary>The front in another language.</summary>
    public static void OpenAnew()
    {
        // The window is destroyed rather than just closed, so that Open builds a new one with its
        // texts in the new language.
        Manager<UIManager>.Instance.CloseWindow(Window, destroy: true);
        Open();
    }

    public override void Enter(object[] objs) => Open();

    public override void Exit()
    {
        Manager<UIManager>.Instance.ShowLoading();
        Manager<UIManager>.Instance.ClearAllWindows();
    }

    private static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(Window, UIWindowType.Fixed);
}

using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Waiting;

/// <summary>Covers the screen while the game waits for an answer.</summary>
public sealed class WaitingManager
{
    /// <param name="timeOut">Seconds after which the player can go on anyhow.</param>
    /// <param name="delay">Seconds before the spinner shows. Touches are caught from the start.</param>
    /// <param name="timedOut">Runs when nobody has ended the wait.</param>
    public void OpenWindow(float timeOut, float delay = 0, Action? timedOut = null) =>
        Manager<UIManager>.Instance.OpenCookingWindow<WaitingController>(
            WaitingView.AssetPath4UIWindow, UIWindowType.PopupTip, window => (window.TimeOut, window.Delay, window.TimedOut) = (timeOut, delay, timedOut));

    public void CloseWindow() => Manager<UIManager>.Instance.CloseWindow(WaitingView.AssetPath4UIWindow, destroy: true);
}

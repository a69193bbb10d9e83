/*
 * Counts the timeout down in Update, then closes the window and calls back. Popup opens the window
 * first and sets timeout and callback on it afterwards.
 */
using Quillo.Engine.Objects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Waiting;

/// <summary>Covers the screen for a time and tells when it was in vain.</summary>
public sealed class UIWaitingController : UIWindowController, IUpdate
{
    /// <summary>
    /// Counts only until Popup sets its own value.
    /// </summary>
    private float _timeout = 10;
    private Action? _onTimeout;

    public static void Popup(float timeout, Action? onTimeout)
    {
        // Without a window the callback is dropped, so the caller hears of no timeout.
        if (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIWaiting) is not UIWaitingController window)
            return;
        window._timeout = timeout;
        window._onTimeout = onTimeout;
    }

    public void Update()
    {
        _timeout -= Stage.Time.Delta;
        if (_timeout > 0)
            return;
        // Closing comes first, so the callback runs after the window was told to go.
        CloseWindowWithinUIMgr(destroy: true);
        _onTimeout?.Invoke();
    }

    /// <summary>The player has to wait.</summary>
    public override bool OnBack() => true;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
    }
}

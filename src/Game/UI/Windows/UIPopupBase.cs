using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.UI.Windows;

/// <summary>A prompt of the queue at home; the queue goes on when it is closed.</summary>
public abstract class UIPopupBase : UIWindowController
{
    private Action? _onClose;

    protected PopupType PopupType { get; private set; }

    /// <summary>The queue has opened it, not the player.</summary>
    protected bool IsAuto { get; private set; }

    public void MarkAutoPopup() => IsAuto = true;

    public void SetPopupInfo(PopupData data, Action? onClose)
    {
        DebugUtil.Log($"{GetType().Name}.SetPopupInfo, data = {data}");
        _onClose = onClose;
        PopupType = data.Type;
        ShowPopupInfo(data);
    }

    protected abstract void ShowPopupInfo(PopupData data);

    protected override void OnCloseWindow(bool destroy) => _onClose?.Invoke();
}

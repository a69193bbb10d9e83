using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Core.Timers;

/// <summary>
/// Tells services that are no objects of the scene when the window gets or loses the keyboard, and when it is minimised
/// or comes back.
/// </summary>
public sealed class ManagerBehaviour : Behaviour, IApplicationListener
{
    private Action<bool>? _applicationFocusDelegates;
    private Action<bool>? _applicationPauseDelegates;

    public void AddApplicationFocusDelegate(Action<bool>? callback) => _applicationFocusDelegates += callback;

    public void AddApplicationPauseDelegate(Action<bool>? callback) => _applicationPauseDelegates += callback;

    public void OnFocus(bool focused) => _applicationFocusDelegates?.Invoke(focused);

    public void OnPause(bool paused) => _applicationPauseDelegates?.Invoke(paused);
}

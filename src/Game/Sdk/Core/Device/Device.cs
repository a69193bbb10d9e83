using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Core.Device;

/// <summary>Tells all who ask for it that the player has pressed the back key, in the order in which they asked.</summary>
public sealed class Device : Behaviour, IUpdate
{
    private const string BackKey = "Escape";

    /// <summary>Asked first; the callbacks only hear of the key when nothing was there to take it.</summary>
    public Func<bool>? TakesBackButton { get; set; }

    public Action? BackButtonCallbacks { get; set; }

    public void AddBackButtonCallback(Action callback) => BackButtonCallbacks += callback;

    /// <summary>Takes away the latest registration of a callback.</summary>
    public void RemoveBackButtonCallback(Action callback) => BackButtonCallbacks -= callback;

    /// <summary>Where no tap is answered, the key is not either: it would lead away from what is under way.</summary>
    public void Update()
    {
        if (Stage.Keys.WasPressed(BackKey) && !Stage.Pointer.Locks.AreHeld && TakesBackButton?.Invoke() != true)
            BackButtonCallbacks?.Invoke();
    }
}

using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Storage;

/// <summary>Saves in time: as the game goes on, and at once when the window is minimised or closed. The server gets it then, too.</summary>
public sealed class SaveKeeper : Behaviour, IUpdate, IApplicationListener
{
    /// <summary>What a tap has led to is in the save by then, be it a clip's reward or the end of a level.</summary>
    private const long MillisecondsOfEffect = 60_000;

    private long _lastInput;

    /// <summary>After all who may change something in this frame.</summary>
    public override int UpdateOrder => 2000;

    public void Update()
    {
        var storage = Manager<StorageManager>.Instance;

        // Whoever has tapped "Play" has not played yet.
        if (!storage.IsPlayed)
            _lastInput = 0;
        else if (Stage.Pointer.IsDown || Stage.Keys.AnyPressed)
            _lastInput = Clock.DeviceNow;

        // A home that is only looked at notes much by itself. What the player gets there counts when the ledger takes it down.
        storage.AttendedUntil = storage.Exchange is { IsInLevel: true } ? _lastInput + MillisecondsOfEffect : 0;
        storage.ClockError = Clock.DeviceError;
        storage.Update(Stage.Time.RealDelta);
    }

    public void OnPause(bool paused)
    {
        if (!paused)
            return;
        var storage = Manager<StorageManager>.Instance;
        storage.SaveAndFlush();

        // No frame comes now that could send it, and the player may go on elsewhere.
        storage.SyncForceRemote = true;
        storage.Update(0);

        // What changes by itself when they are back is no play.
        storage.AttendedUntil = 0;
        _lastInput = 0;
    }

    public void OnQuit() => Manager<StorageManager>.Instance.SaveAndUpload();

    protected override void OnCreated() => Object.IsLasting = true;
}

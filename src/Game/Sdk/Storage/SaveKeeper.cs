using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Storage;

/// <summary>
/// Saves what the game changes, frame by frame, and puts all of it on the disk before the program may be gone. It
/// stands on an object that is made first and lasts, so that it hears of the end before anybody else.
/// </summary>
public sealed class SaveKeeper : Behaviour, IUpdate, IApplicationListener
{
    private readonly StorageManager _storage = Manager<StorageManager>.Instance;

    /// <summary>The last in a frame, so that what the frame changed is saved with it.</summary>
    public override int UpdateOrder => int.MaxValue;

    public void Update() => _storage.Update(Stage.Time.RealDelta);

    public void OnPause(bool paused)
    {
        if (paused)
            _storage.SaveAndFlush();
    }

    public void OnQuit() => _storage.SaveAndFlush();
}

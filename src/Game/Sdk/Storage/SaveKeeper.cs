using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;

namespace Quillo.Game.Sdk.Storage;

/// <summary>Saves in time: as the game goes on, and at once when the window is minimised or closed.</summary>
public sealed class SaveKeeper : Behaviour, IUpdate, IApplicationListener
{
    /// <summary>After all who may change something in this frame.</summary>
    public override int UpdateOrder => 2000;

    public void Update() => Manager<StorageManager>.Instance.Update(Stage.Time.RealDelta);

    public void OnPause(bool paused)
    {
        if (paused)
            SaveNow();
    }

    public void OnQuit() => SaveNow();

    protected override void OnCreated() => Object.IsLasting = true;

    private static void SaveNow()
    {
        var storage = Manager<StorageManager>.Instance;
        if (storage.Inited)
            storage.SaveToLocal();
        Manager<PreferenceStore>.Instance.Flush();
    }
}

using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;

namespace Quillo.Game.Popups.Settings;

/// <summary>Keeps in the save whether the player wants to hear music and sounds.</summary>
public sealed class SetModel
{
    public bool HasMusic
    {
        get => !Save.MusicClose;
        set => Audio.MusicClose = Save.MusicClose = !value;
    }

    public bool HasSound
    {
        get => !Save.SoundEffectClose;
        set => Audio.SoundClose = Save.SoundEffectClose = !value;
    }

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static AudioManager Audio => Manager<AudioManager>.Instance;

    /// <summary>Lets the save decide what is heard.</summary>
    public void Init()
    {
        Audio.MusicClose = Save.MusicClose;
        Audio.SoundClose = Save.SoundEffectClose;
    }
}

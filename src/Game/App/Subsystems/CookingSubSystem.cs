/*
 * Applies saved settings once, in Start: the language is matched first, then the music and sound
 * switches are copied from the save to the AudioManager.
 */
using Quillo.Game.App.Audio;
using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.App.Subsystems;

/// <summary>Brings the player's language and switches into force when the game starts.</summary>
public sealed class CookingSubSystem : GlobalSystem<CookingSubSystem>, IInitable, IStart, IUpdatable
{
    public bool IsInit { get; private set; }

    public void Start()
    {
        Manager<LocalizationManager>.Instance.MatchLanguage();
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        Manager<AudioManager>.Instance.MusicClose = save.MusicClose;
        Manager<AudioManager>.Instance.SoundClose = save.SoundEffectClose;
        // Set last, so it stays false if a step above throws.
        IsInit = true;
    }

    public void Update(float deltaTime)
    {
    }
}

using Quillo.Engine;
using Quillo.Engine.Audio;

namespace Quillo.Game.Sounds;

/// <summary>
/// Plays the game's music and sounds. Pieces of music fade into each other; sounds are played by name from a pool.
/// </summary>
public sealed class AudioManager
{
    public const string SoundFolder = "Export/Audios/Sound";

    private const string MusicFolder = "Audios/BGM/";
    private const float FadeSeconds = 1;

    /// <summary>How much higher or lower a sound may be that is heard all the time.</summary>
    private const float MostVaried = 0.04f;

    private static readonly HashSet<string> Frequent =
    [
        SfxNameConst.button_s, SfxNameConst.tap_food, SfxNameConst.food_combine, SfxNameConst.serve, SfxNameConst.order_show, SfxNameConst.get_coin,
        "sfx_food_place", "sfx_food_crisp", "sfx_food_sauce", "sfx_food_drink", "sfx_cook_begin",
    ];

    // Not the one that decides about the game: what is heard changes nothing there.
    private readonly Random _random = new(1);
    private readonly AudioSystem _audio = Stage.Current.Audio;
    private float _volume = 1;
    private float _musicVolume = 1;
    private float _soundsVolume = 1;
    private bool _musicClose;

    /// <summary>Music is switched off: it stands still, and new pieces begin paused.</summary>
    public bool MusicClose
    {
        get => _musicClose;
        set
        {
            _musicClose = value;
            if (value)
                PauseAllMusic();
            else
                ResumeAllMusic();
        }
    }

    /// <summary>Sounds are switched off: those that play end, and no new ones begin.</summary>
    public bool SoundClose
    {
        get => !_audio.Sounds.Enabled;
        set
        {
            _audio.Sounds.Enabled = !value;
            if (value)
                StopAllSound();
        }
    }

    /// <summary>How loud everything is, 0 to 1.</summary>
    public float GlobalVolume
    {
        get => _volume;
        set
        {
            _volume = value;
            ApplyVolumes();
        }
    }

    public float GlobalMusicVolume
    {
        get => _musicVolume;
        set
        {
            _musicVolume = value;
            ApplyVolumes();
        }
    }

    public float GlobalSoundsVolume
    {
        get => _soundsVolume;
        set
        {
            _soundsVolume = value;
            ApplyVolumes();
        }
    }

    /// <summary>Whoever asks for the piece that plays already gets that one, instead of hearing it from its start.</summary>
    public bool IgnoreDuplicateMusic { get; set; }

    public bool IgnoreDuplicateSounds { get; set; }

    public bool AnyMusicPlaying => _audio.Music.Tracks.Any(static track => track.IsPlaying);

    /// <summary>Plays one of the common pieces of music in place of the one that plays.</summary>
    /// <param name="name">Its place below the folder of music.</param>
    /// <param name="loop">Whether it begins anew at its end.</param>
    /// <param name="persist">Whether it goes on when another scene is loaded.</param>
    /// <param name="goesOn">Whether it begins where it was stopped the last time.</param>
    /// <returns>The id by which it is found, or -1.</returns>
    public int PlayMusic(string name, bool loop = true, bool persist = true, bool goesOn = false) =>
        LoadAudio(AudioType.MUSIC, name) is { } path ? PlayHomeMusic(path, loop, persist, goesOn) : SoundPool.None;

    /// <summary>The same with a full path. A missing piece leaves the music as it is.</summary>
    public int PlayHomeMusic(string path, bool loop = true, bool persist = true, bool goesOn = false)
    {
        if (IgnoreDuplicateMusic && GetMusicAudio(path) is { } running)
            return running.Id;
        if (!Exists(path))
            return SoundPool.None;

        StopAllMusic();
        if (_audio.Music.Play(path, loop, volume: 1, FadeSeconds, goesOn) is not { } track)
            return SoundPool.None;
        track.IsLasting = persist;
        if (_musicClose)
            track.Pause();
        return track.Id;
    }

    /// <summary>
    /// The full path of a piece or a sound; null, with a line in the log, when there is none. A piece that is named without
    /// a folder has one of its own.
    /// </summary>
    public string? LoadAudio(AudioType type, string name)
    {
        if (type != AudioType.SOUND && !name.Contains('/', StringComparison.Ordinal))
            name = $"{name}/{name}";
        var path = (type == AudioType.SOUND ? SoundFolder + "/" : MusicFolder) + name;
        return Exists(path) ? path : null;
    }

    /// <summary>Plays a sound. Those that come all the time vary a little.</summary>
    /// <param name="name">The name of its file.</param>
    /// <param name="loop">Whether it plays until it is stopped.</param>
    /// <param name="volume">0 to 1.</param>
    /// <param name="pitch">How much faster and higher than recorded.</param>
    /// <returns>The id by which it is stopped; -1 when sounds are off.</returns>
    public int PlaySound(string name, bool loop = false, float volume = 1, float pitch = 1) =>
        IgnoreDuplicateSounds && _audio.Sounds.FindId(name) is not SoundPool.None and var running
            ? running
            : _audio.Sounds.Play(name, loop, volume, !loop && Frequent.Contains(name) ? pitch * Vary() : pitch);

    /// <summary>A pitch a little higher or lower than recorded, each time another one.</summary>
    public float Vary() => 1 + (MostVaried * ((2 * _random.NextSingle()) - 1));

    /// <summary>Plays a sound for which the music falls silent.</summary>
    public int PlayAlone(string name) => _audio.PlayAlone(name);

    /// <summary>Ends that sound early, for something else that is to be heard.</summary>
    public void StopAlone() => _audio.StopAlone();

    /// <summary>What plays under an id, be it music or a sound.</summary>
    public IVoice? GetAudio(int id) => (IVoice?)GetMusicAudio(id) ?? GetSoundAudio(id);

    public MusicTrack? GetMusicAudio(int id) => _audio.Music.Tracks.FirstOrDefault(track => track.Id == id);

    public MusicTrack? GetMusicAudio(string path) => _audio.Music.Tracks.FirstOrDefault(track => track.Path == path);

    public IVoice? GetSoundAudio(int id) => _audio.Sounds.Find(id);

    public void StopSoundById(int id) => _audio.Sounds.Stop(id);

    public void StopAllSound() => _audio.Sounds.StopAll();

    /// <summary>Ends what would be heard for ever. Short sounds ring out, also in the next place.</summary>
    public void StopAllLoops() => _audio.Sounds.StopLoops();

    public void StopAllMusic(float fadeOutSeconds = FadeSeconds) => _audio.Music.StopAll(fadeOutSeconds);

    public void StopAll(float fadeOutSeconds = FadeSeconds)
    {
        StopAllMusic(fadeOutSeconds);
        StopAllSound();
    }

    public void PauseAllMusic() => _audio.Music.PauseAll();

    public void ResumeAllMusic()
    {
        if (!_musicClose)
            _audio.Music.ResumeAll();
    }

    public void PauseAll()
    {
        PauseAllMusic();
        _audio.Sounds.PauseAll();
    }

    public void ResumeAllSound() => _audio.Sounds.ResumeAll();

    /// <summary>Lets everything go on, but for music that the player has switched off.</summary>
    public void ResumeAll()
    {
        ResumeAllMusic();
        ResumeAllSound();
    }

    /// <summary>Makes music silent, which still runs on, or heard again.</summary>
    public void SetMusicEnable(bool on) => GlobalMusicVolume = on ? 1 : 0;

    public void SetSoundEnable(bool on) => GlobalSoundsVolume = on ? 1 : 0;

    private void ApplyVolumes()
    {
        _audio.Music.Volume = _volume * _musicVolume;
        _audio.Sounds.Volume = _volume * _soundsVolume;
    }

    private bool Exists(string path)
    {
        if (_audio.Music.Contains(path))
            return true;
        Stage.Current.Log.Missing("audio file", path);
        return false;
    }
}

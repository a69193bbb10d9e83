using Quillo.Engine;
using Quillo.Engine.Audio;

namespace Quillo.Game.App.Audio;

/// <summary>
/// Plays the game's music and sounds. Pieces of music fade into each other; sounds are played by name from a pool.
/// </summary>
public sealed class AudioManager
{
    public const string SoundFolder = "Export/Audios/Sound";

    private const string MusicFolder = "Audios/BGM/";
    private const float FadeSeconds = 1;

    private readonly AudioSystem _audio = Stage.Current.Audio;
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

    /// <summary>Plays one of the common pieces of music in place of the one that plays.</summary>
    public void PlayMusic(string name, bool loop = true) => PlayHomeMusic(MusicFolder + name, loop);

    /// <summary>The same with a full path. A missing piece leaves the music as it is.</summary>
    public void PlayHomeMusic(string path, bool loop = true)
    {
        if (!_audio.Music.Contains(path))
        {
            Stage.Current.Log.Missing("music", path);
            return;
        }

        _audio.Music.StopAll(FadeSeconds);
        var track = _audio.Music.Play(path, loop, volume: 1, FadeSeconds);
        if (_musicClose)
            track?.Pause();
    }

    /// <summary>Plays a sound and returns the id by which it is stopped; -1 when sounds are off.</summary>
    public int PlaySound(string name, bool loop = false) => _audio.Sounds.Play(name, loop);

    public void StopSoundById(int id) => _audio.Sounds.Stop(id);

    public void StopAllSound() => _audio.Sounds.StopAll();

    public void StopAllMusic() => _audio.Music.StopAll(FadeSeconds);

    public void PauseAllMusic() => _audio.Music.PauseAll();

    public void ResumeAllMusic()
    {
        if (!_musicClose)
            _audio.Music.ResumeAll();
    }
}

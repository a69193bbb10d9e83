namespace Quillo.Engine.Audio;

/// <summary>A piece of music that plays, with its own volume and fades.</summary>
public sealed class MusicTrack : IVoice
{
    private readonly MusicPlayer _player;
    private readonly IVoice _voice;
    private float _volume;
    private float _fadeFrom;
    private float _fadeTo;
    private float _fadeSeconds;
    private float _fadeTime;
    private bool _stopsAfterFade;

    internal MusicTrack(MusicPlayer player, int id, string path, IVoice voice, float volume)
    {
        Id = id;
        _player = player;
        _voice = voice;
        _volume = volume;
        _fadeTo = volume;
        Path = path;
    }

    /// <summary>Always below 0, where the ids of sounds are above.</summary>
    public int Id { get; }

    public string Path { get; }

    /// <summary>Goes on when another scene is loaded.</summary>
    public bool IsLasting { get; set; } = true;

    public bool IsPlaying => !IsStopped && _voice.IsPlaying;

    public bool IsPaused => !IsStopped && _voice.IsPaused;

    /// <summary>Once stopped, it waits to be played on from there.</summary>
    internal bool GoesOn { get; set; }

    /// <summary>Setting it ends a fade.</summary>
    public float Volume
    {
        get => _volume;
        set
        {
            _fadeSeconds = 0;
            SetVolume(value);
        }
    }

    /// <summary>Stopped, or played to its end.</summary>
    internal bool IsOver => IsStopped || _voice is { IsPlaying: false, IsPaused: false };

    private bool IsStopped { get; set; }

    public void FadeTo(float volume, float seconds)
    {
        _stopsAfterFade = false;
        if (seconds <= 0)
        {
            Volume = volume;
            return;
        }

        _fadeFrom = _volume;
        _fadeTo = volume;
        _fadeSeconds = seconds;
        _fadeTime = 0;
    }

    public void Pause()
    {
        if (!IsStopped)
            _voice.Pause();
    }

    public void Resume()
    {
        if (!IsStopped)
            _voice.Resume();
    }

    public void Stop() => Stop(0);

    /// <summary>Ends the piece, at once or after fading it out. A paused one ends at once: nobody hears it fade.</summary>
    public void Stop(float fadeSeconds)
    {
        if (IsStopped)
            return;
        if (fadeSeconds > 0 && IsPlaying)
        {
            FadeTo(0, fadeSeconds);
            _stopsAfterFade = true;
            return;
        }

        IsStopped = true;
        if (GoesOn)
            _player.Keep(Path, _voice);
        else
            _voice.Stop();
    }

    internal void ApplyVolume()
    {
        if (!IsStopped)
            _voice.Volume = _volume * _player.Loudness;
    }

    internal void Update(float realSeconds)
    {
        if (_fadeSeconds <= 0 || IsPaused)
            return;

        _fadeTime += realSeconds;
        var progress = Math.Min(_fadeTime / _fadeSeconds, 1f);
        SetVolume(float.Lerp(_fadeFrom, _fadeTo, progress));
        if (progress < 1f)
            return;

        _fadeSeconds = 0;
        if (_stopsAfterFade)
            Stop();
    }

    private void SetVolume(float volume)
    {
        _volume = volume;
        ApplyVolume();
    }
}

using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;

namespace Quillo.Engine.Audio;

/// <summary>
/// The short sounds of the game, played by name. Each is decoded once, in the background, or at its first
/// play when that comes sooner.
/// </summary>
public sealed class SoundPool(IAssetSource assets, IAudioOutput output, EngineLog log) : IDisposable
{
    /// <summary>The id of a sound that does not play.</summary>
    public const int None = -1;

    /// <summary>More at once is noise: what comes on top is left out.</summary>
    private const int MostAtOnce = 48;

    /// <summary>A sound on top of itself is nothing but loud.</summary>
    private const double SameMoment = 0.04;

    private const string Ending = ".ogg";

    private readonly Dictionary<string, Lazy<ISound?>> _sounds = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<PlayingSound> _playing = [];
    private readonly CancellationTokenSource _closing = new();
    private float _volume = 1f;
    private double _now;
    private int _lastId;

    /// <summary>The player's switch: while off, nothing new is played.</summary>
    public bool Enabled { get; set; } = true;

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            foreach (var sound in _playing)
                sound.Voice.Volume = value * sound.Volume;
        }
    }

    /// <summary>Makes the sounds of a folder known by their file names without the ending.</summary>
    public void Load(string folder)
    {
        var found = new List<Lazy<ISound?>>();
        foreach (var path in assets.List(folder))
        {
            if (!path.EndsWith(Ending, StringComparison.OrdinalIgnoreCase))
                continue;
            var sound = new Lazy<ISound?>(() => Read(path));
            _sounds[Path.GetFileNameWithoutExtension(path)] = sound;
            found.Add(sound);
        }

        if (output.IsAudible)
            Task.Run(() => ReadAhead(found));
    }

    public bool Contains(string name) => _sounds.ContainsKey(name);

    /// <summary>
    /// Plays a sound and returns its id, or <see cref="None"/> when sounds are off or there is none of that name. One that
    /// has just begun is not begun again; whoever asks for it shares it.
    /// </summary>
    /// <param name="name">The file's name without its ending.</param>
    /// <param name="loop">Whether it plays until it is stopped.</param>
    /// <param name="volume">Beside the volume of all sounds.</param>
    /// <param name="pitch">How much faster and higher than recorded.</param>
    public int Play(string name, bool loop = false, float volume = 1, float pitch = 1)
    {
        if (!Enabled)
            return None;
        if (!_sounds.TryGetValue(name, out var known))
        {
            log.Missing("sound", name);
            return None;
        }

        DropFinished();
        if (!loop && FindJustBegun(name) is not None and var same)
            return same;
        if (known.Value is not { } sound || _playing.Count >= MostAtOnce)
            return None;

        _playing.Add(new PlayingSound(++_lastId, name, sound.Play(loop, volume * _volume, pitch), volume, loop ? double.NegativeInfinity : _now));
        return _lastId;
    }

    public bool IsPlaying(int id) => Find(id) is { IsPlaying: true };

    /// <summary>A sound by its id; null when it was stopped, or has given its voice to another one.</summary>
    public IVoice? Find(int id)
    {
        var index = IndexOf(id);
        return index < 0 ? null : _playing[index].Voice;
    }

    /// <summary>The id of the first sound of a name that plays, or <see cref="None"/>.</summary>
    public int FindId(string name)
    {
        foreach (var sound in _playing)
        {
            if (sound.Name == name && sound.Voice.IsPlaying)
                return sound.Id;
        }

        return None;
    }

    /// <summary>Stops a sound; an id that no longer plays is ignored.</summary>
    public void Stop(int id)
    {
        var index = IndexOf(id);
        if (index >= 0)
            StopAt(index);
    }

    public void StopAll()
    {
        for (var i = _playing.Count - 1; i >= 0; i--)
            StopAt(i);
    }

    public void StopLoops()
    {
        for (var i = _playing.Count - 1; i >= 0; i--)
        {
            if (_playing[i].IsLoop)
                StopAt(i);
        }
    }

    public void PauseAll()
    {
        foreach (var sound in _playing)
            sound.Voice.Pause();
    }

    public void ResumeAll()
    {
        foreach (var sound in _playing)
            sound.Voice.Resume();
    }

    internal void Update(float realSeconds) => _now += realSeconds;

    public void Dispose()
    {
        _closing.Cancel();
        StopAll();
        foreach (var sound in _sounds.Values)
        {
            if (sound.IsValueCreated)
                sound.Value?.Dispose();
        }

        _sounds.Clear();
    }

    private int FindJustBegun(string name)
    {
        foreach (var sound in _playing)
        {
            if (_now - sound.Begun < SameMoment && sound.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return sound.Id;
        }

        return None;
    }

    private ISound? Read(string path)
    {
        try
        {
            return assets.Open(path) is { } file ? output.LoadSound(Path.GetFileNameWithoutExtension(path), file) : null;
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            log.Broken($"The sound '{path}' can't be played: {error.Message}");
            return null;
        }
    }

    private void ReadAhead(List<Lazy<ISound?>> sounds)
    {
        foreach (var sound in sounds)
        {
            if (_closing.IsCancellationRequested)
                return;
            _ = sound.Value;
        }
    }

    private void DropFinished()
    {
        for (var i = _playing.Count - 1; i >= 0; i--)
        {
            if (_playing[i].Voice is { IsPlaying: false, IsPaused: false })
                StopAt(i);
        }
    }

    private void StopAt(int index)
    {
        _playing[index].Voice.Stop();
        _playing.RemoveAt(index);
    }

    private int IndexOf(int id)
    {
        for (var i = 0; i < _playing.Count; i++)
        {
            if (_playing[i].Id == id)
                return i;
        }

        return -1;
    }
}

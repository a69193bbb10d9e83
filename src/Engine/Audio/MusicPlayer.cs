using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;

namespace Quillo.Engine.Audio;

/// <summary>
/// Plays pieces of music, several at once while one fades into the next. Unless a piece belongs to its scene, it goes on
/// until somebody stops it.
/// </summary>
public sealed class MusicPlayer(IAssetSource assets, IAudioOutput output, EngineLog log) : IDisposable
{
    private const string Ending = ".ogg";
    private const int FirstId = -100;

    private readonly List<MusicTrack> _tracks = [];
    private float _volume = 1f;
    private int _nextId = FirstId;

    /// <summary>What plays or is paused, the oldest first.</summary>
    public IReadOnlyList<MusicTrack> Tracks => _tracks;

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = value;
            foreach (var track in _tracks)
                track.ApplyVolume();
        }
    }

    public bool Contains(string path) => assets.Contains(path + Ending);

    /// <summary>
    /// Starts the piece at a path without its ending. Returns null when it is missing or broken; the log says
    /// so once.
    /// </summary>
    public MusicTrack? Play(string path, bool loop = true, float volume = 1f, float fadeSeconds = 0f)
    {
        if (Open(path, loop, fadeSeconds > 0 ? 0 : volume) is not { } track)
            return null;

        track.FadeTo(volume, fadeSeconds);
        _tracks.Add(track);
        return track;
    }

    public void PauseAll()
    {
        foreach (var track in _tracks)
            track.Pause();
    }

    public void ResumeAll()
    {
        foreach (var track in _tracks)
            track.Resume();
    }

    public void StopAll(float fadeSeconds = 0f)
    {
        foreach (var track in _tracks)
            track.Stop(fadeSeconds);
    }

    /// <summary>Ends what belongs to the scene that goes.</summary>
    public void EndScene()
    {
        foreach (var track in _tracks)
        {
            if (!track.IsLasting)
                track.Stop();
        }
    }

    /// <summary>Moves the fades on. Call once a frame, whatever the game's own time does.</summary>
    public void Update(float realSeconds)
    {
        for (var i = _tracks.Count - 1; i >= 0; i--)
        {
            var track = _tracks[i];
            track.Update(realSeconds);
            if (!track.IsOver)
                continue;
            track.Stop();
            _tracks.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        StopAll();
        _tracks.Clear();
    }

    private MusicTrack? Open(string path, bool loop, float volume)
    {
        if (assets.Open(path + Ending) is not { } file)
        {
            log.Missing("music", path);
            return null;
        }

        try
        {
            return new MusicTrack(this, _nextId--, path, output.PlayStream(path, file, loop, volume * _volume), volume);
        }
        catch (InvalidDataException error)
        {
            log.Broken($"The music '{path}' can't be played: {error.Message}");
            return null;
        }
    }
}

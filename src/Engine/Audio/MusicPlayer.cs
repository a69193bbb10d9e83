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
    private const float SecondsToSilence = 0.4f;
    private const float SecondsToReturn = 2;

    /// <summary>So many pieces wait to go on where they stopped: those of the home, the map and a kitchen.</summary>
    private const int MostWaiting = 3;

    private readonly List<MusicTrack> _tracks = [];
    private readonly List<(string Path, IVoice Voice)> _waiting = [];
    private float _presence = 1f;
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
            ApplyVolumes();
        }
    }

    /// <summary>Something else wants to be heard now. The music runs on meanwhile.</summary>
    public bool IsSilenced { get; set; }

    /// <summary>What all pieces are multiplied by.</summary>
    internal float Loudness => _volume * _presence;

    public bool Contains(string path) => assets.Contains(path + Ending);

    /// <summary>
    /// Starts the piece at a path without its ending. Returns null when it is missing or broken; the log says
    /// so once.
    /// </summary>
    /// <param name="path">Of its file.</param>
    /// <param name="loop">Whether it begins anew at its end.</param>
    /// <param name="volume">Beside the volume of all music.</param>
    /// <param name="fadeSeconds">How long it takes to get there.</param>
    /// <param name="goesOn">
    /// Whether it begins where it was stopped the last time: a short visit would only ever hear the first bars.
    /// </param>
    public MusicTrack? Play(string path, bool loop = true, float volume = 1f, float fadeSeconds = 0f, bool goesOn = false)
    {
        var track = (goesOn ? GoOn(path) : null) ?? Open(path, loop, fadeSeconds > 0 ? 0 : volume);
        if (track is null)
            return null;

        track.GoesOn = goesOn;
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
        MovePresence(realSeconds);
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
        foreach (var (_, voice) in _waiting)
            voice.Stop();
        _waiting.Clear();
    }

    /// <summary>Lets a piece that was stopped wait for the next time. The one that nobody has asked for the longest gives way.</summary>
    internal void Keep(string path, IVoice voice)
    {
        voice.Pause();
        _waiting.Add((path, voice));
        if (_waiting.Count <= MostWaiting)
            return;
        _waiting[0].Voice.Stop();
        _waiting.RemoveAt(0);
    }

    /// <summary>The piece may still fade out: then it turns round.</summary>
    private MusicTrack? GoOn(string path)
    {
        var volume = 0f;
        if (_tracks.Find(track => track.GoesOn && track.Path == path) is { } leaving)
        {
            volume = leaving.Volume;
            leaving.Stop();
            _tracks.Remove(leaving);
        }

        var place = _waiting.FindIndex(piece => piece.Path == path);
        if (place < 0)
            return null;
        var voice = _waiting[place].Voice;
        _waiting.RemoveAt(place);
        var track = new MusicTrack(this, _nextId--, path, voice, volume);
        track.ApplyVolume();
        voice.Resume();
        return track;
    }

    private void MovePresence(float realSeconds)
    {
        // What begins where nothing plays need not come back softly.
        if (!IsSilenced && !_tracks.Exists(static track => track.IsPlaying))
            realSeconds = SecondsToReturn;
        var next = IsSilenced ? Math.Max(0, _presence - (realSeconds / SecondsToSilence)) : Math.Min(1, _presence + (realSeconds / SecondsToReturn));
        if (next == _presence)
            return;
        _presence = next;
        ApplyVolumes();
    }

    private void ApplyVolumes()
    {
        foreach (var track in _tracks)
            track.ApplyVolume();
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
            return new MusicTrack(this, _nextId--, path, output.PlayStream(path, file, loop, volume * Loudness), volume);
        }
        catch (InvalidDataException error)
        {
            log.Broken($"The music '{path}' can't be played: {error.Message}");
            return null;
        }
    }
}

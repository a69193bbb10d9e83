namespace Quillo.Engine.Animation;

/// <summary>A layer of an object's motion: it plays one clip at a time.</summary>
internal sealed class ClipPlayer(ClipHost host, int layer)
{
    /// <summary>Frame times are rounded; a moment that is this near has come.</summary>
    private const double Tolerance = 1e-4;

    private ClipTrackPlayer[] _tracks = [];
    private double _time;
    private double _playTime;
    private int _nextMark;
    private bool _loops;
    private int _round;

    /// <summary>The clip that shows, also after its end.</summary>
    public Clip? Clip { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Shows the clip from a time on. What the clip before moved and this one does not goes back to rest.</summary>
    public void Start(Clip clip, bool loops, float from = 0)
    {
        _round++;
        Clip = clip;
        Take(host.Rig.Find(clip));
        IsPlaying = true;
        _loops = loops && clip.Length > 0;
        _time = _playTime = from;
        _nextMark = 0;
        while (_nextMark < clip.Marks.Count && clip.Marks[_nextMark].Time < from)
            _nextMark++;
        Show();
    }

    /// <summary>Ends the clip and lets go of all that it moved.</summary>
    public void Stop()
    {
        _round++;
        Clip = null;
        IsPlaying = false;
        Take([]);
    }

    public void Advance(float seconds)
    {
        if (!IsPlaying || Clip is not { } clip)
            return;

        var round = _round;
        _playTime += seconds;
        var time = _time + seconds;
        while (time >= clip.Length - Tolerance)
        {
            _time = clip.Length;
            Show();
            if (!RunMarks(clip, round))
                return;
            IsPlaying = _loops;
            host.OnPassEnded(this, clip);
            if (!_loops || round != _round)
                return;
            time = Math.Max(0, time - clip.Length);
            _nextMark = 0;
        }

        _time = time;
        Show();
        RunMarks(clip, round);
    }

    /// <summary>Shows a value again that a higher layer has let go.</summary>
    /// <returns>Whether this layer moves it.</returns>
    public bool Show(ClipChannel channel)
    {
        var track = Array.Find(_tracks, track => track.Channel == channel);
        track?.Show(_time, _playTime, layer);
        return track is not null;
    }

    private void Show()
    {
        foreach (var track in _tracks)
            track.Show(_time, _playTime, layer);
    }

    /// <summary>Moves other values from now on, and lets go of those that no longer belong to them.</summary>
    private void Take(ClipTrackPlayer[] tracks)
    {
        var old = _tracks;
        _tracks = tracks;
        foreach (var track in tracks)
            track.Begin();
        foreach (var track in old)
        {
            if (!Array.Exists(tracks, other => other.Channel == track.Channel))
                host.Release(track.Channel);
        }
    }

    /// <summary>Calls all marks up to the present time, each once.</summary>
    /// <returns>False when one of them started or ended a clip.</returns>
    private bool RunMarks(Clip clip, int round)
    {
        while (_nextMark < clip.Marks.Count && clip.Marks[_nextMark].Time <= _time + Tolerance)
        {
            host.Call(clip.Marks[_nextMark++]);
            if (round != _round)
                return false;
        }

        return true;
    }
}

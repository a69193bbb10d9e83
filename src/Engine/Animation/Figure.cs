namespace Quillo.Engine.Animation;

/// <summary>
/// A person or a thing made of parts. It plays several actions at once on numbered tracks, and can wear skins.
/// </summary>
public sealed class Figure : ClipHost
{
    private readonly List<(ClipChannel Channel, ClipValue Before)> _worn = [];
    private readonly Queue<string> _unknown = new();

    /// <summary>
    /// An action was played through; one that loops says so after each pass. An action that the figure does not know
    /// ends in the frame in which it was asked for, so that nobody waits for it in vain.
    /// </summary>
    public event Action<string>? Ended;

    /// <summary>Starts an action at once, without a transition from the one before it.</summary>
    /// <param name="track">Higher ones cover lower ones where they move the same.</param>
    /// <param name="action">The name of a clip.</param>
    /// <param name="loops">Whether it starts anew after its end.</param>
    /// <param name="from">Seconds of the action that are left out.</param>
    /// <returns>Whether the figure knows the action.</returns>
    public bool Play(int track, string action, bool loops, float from = 0)
    {
        if (Find(action) is not { } clip)
        {
            _unknown.Enqueue(action);
            return false;
        }

        Layer(track).Start(clip, loops, from);
        return true;
    }

    /// <summary>Starts the action that the figure plays by itself, on track 0 and once.</summary>
    public void Restart(float from = 0)
    {
        ClearTracks();
        if (Clips?.First is [var first, ..])
            Layer(0).Start(first, loops: false, from);
    }

    public bool Knows(string action) => Clips?.Find(action) is not null;

    /// <summary>Ends all actions; the figure stands as it was set up.</summary>
    public void ClearTracks() => StopAll();

    public void ClearTrack(int track) => Layer(track).Stop();

    /// <summary>Takes off the present skin and puts on another.</summary>
    /// <returns>False when there is none of that name; the present one stays on.</returns>
    public bool Wear(string skin)
    {
        if (Clips?.FindSkin(skin) is not { } clip)
            return false;
        for (var i = _worn.Count - 1; i >= 0; i--)
            _worn[i].Channel.SetRest(_worn[i].Before);
        _worn.Clear();
        foreach (var track in clip.Tracks)
        {
            if (Rig.Channel(track) is { } channel)
                _worn.Add((channel, channel.SetRest(Rig.ValueOf(track, clip))));
        }

        return true;
    }

    internal override void Advance()
    {
        for (var left = _unknown.Count; left > 0; left--)
            Ended?.Invoke(_unknown.Dequeue());
        base.Advance();
    }

    internal override void OnPassEnded(ClipPlayer layer, Clip clip)
    {
        Ended?.Invoke(clip.Name);
        PlayNext(layer, clip);
    }
}

using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation;

/// <summary>What the clips of one object can move, found once for each clip.</summary>
internal sealed class ClipRig(SceneObject root)
{
    private readonly List<ClipChannel> _channels = [];
    private readonly Dictionary<Clip, ClipTrackPlayer[]> _tracks = [];

    /// <summary>
    /// The tracks of a clip whose objects are there. They are looked up again when one has gone or was not there yet:
    /// code may add and replace children.
    /// </summary>
    public ClipTrackPlayer[] Find(Clip clip)
    {
        if (_tracks.TryGetValue(clip, out var known) && !Array.Exists(known, static track => track.Channel.Target.IsDestroyed))
            return known;

        var found = new List<ClipTrackPlayer>();
        foreach (var track in clip.Tracks)
        {
            if (Channel(track) is { } channel)
                found.Add(new ClipTrackPlayer(track, channel, Sprites(track, clip)));
        }

        var tracks = found.ToArray();
        if (tracks.Length == clip.Tracks.Count)
            _tracks[clip] = tracks;
        return tracks;
    }

    public ClipChannel? Channel(ClipTrack track)
    {
        var target = track.Path.Length == 0 ? root : root.Find(track.Path);
        if (target is null)
            return null;
        foreach (var known in _channels)
        {
            if (known.Target == target && known.Property.Name == track.Property.Name)
                return known;
        }

        var channel = new ClipChannel(target, track.Property);
        if (!channel.Works)
            return null;
        _channels.Add(channel);
        return channel;
    }

    /// <summary>Leaves the object's own switch as it is, since a clip may have ended by hiding its object.</summary>
    public void ForgetSwitch() =>
        _channels.Find(channel => channel.Target == root && channel.Property.Name == "active")?.Forget();

    /// <summary>The value with which a track begins.</summary>
    public ClipValue ValueOf(ClipTrack track, Clip clip) =>
        new(track.Keys[0].Value, Sprites(track, clip)?[0]);

    private Sprite?[]? Sprites(ClipTrack track, Clip clip) =>
        track.Property.Read is not null
            ? null
            : Array.ConvertAll(track.Keys, key => key.Sprite is { Length: > 0 } name ? root.Stage.Assets.Sprite(name, clip.ToString()) : null);
}

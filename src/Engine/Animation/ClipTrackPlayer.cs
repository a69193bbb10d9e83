/*
 * Turns the times of a layer into the value that the channel is given; Begin must run before Show,
 * because a late first key is reached from the value kept there.
 */
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Animation;

/// <summary>A track together with the object that it moves.</summary>
internal sealed class ClipTrackPlayer(ClipTrack track, ClipChannel channel, Sprite?[]? sprites)
{
    private ClipValue _start;
    private int _key = -1;

    public ClipChannel Channel { get; } = channel;

    /// <summary>Keeps what shows now: a first key that comes later is reached from there.</summary>
    public void Begin() => _start = Channel.Present;

    public void Show(double clipTime, double playTime, int layer)
    {
        var time = track.TimeAt(clipTime, playTime);
        _key = track.KeyAt(time, _key);
        Channel.Lead(ValueAt(time), layer);
    }

    private ClipValue ValueAt(float time)
    {
        var keys = track.Keys;
        // From 0 to a first key of 1 at 0.2, time 0.1 is halfway before easing. A negative time,
        // as a delay gives, shows the start.
        if (_key < 0 && keys[0].Time > 0)
            return sprites is null ? new ClipValue(ClipTrack.Between(Math.Max(time, 0), 0, _start.Numbers, keys[0])) : _start;
        var key = Math.Max(_key, 0);
        if (sprites is not null)
            return new ClipValue(default, sprites[key]);
        // The last key has no next one to blend with, so its value stays.
        return new ClipValue(_key < 0 || key == keys.Length - 1
            ? keys[key].Value
            : ClipTrack.Between(time, keys[key].Time, keys[key].Value, keys[key + 1]));
    }
}

using Quillo.Engine.Drawing;

namespace Quillo.Engine.Animation;

/// <summary>A track together with the object that it moves.</summary>
internal sealed class ClipTrackPlayer(ClipTrack track, ClipChannel channel, Sprite?[]? sprites)
{
    private int _at;

    public ClipChannel Channel { get; } = channel;

    public void Show(double clipTime, double playTime)
    {
        var numbers = track.ValueAt(clipTime, playTime, ref _at);
        Channel.Lead(sprites is null ? new ClipValue(numbers) : new ClipValue(default, sprites[_at]));
    }
}

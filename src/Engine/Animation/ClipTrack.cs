using System.Numerics;
using Quillo.Engine.Animation.Tweens;

namespace Quillo.Engine.Animation;

/// <summary>How one value of one object changes during a clip.</summary>
/// <param name="Path">The object, from the one that plays the clip; empty for that one itself.</param>
/// <param name="Every">When not 0, the keys start anew after that many seconds, whatever the clip's length is.</param>
/// <param name="After">Seconds by which all keys are later.</param>
internal sealed record ClipTrack(string Path, ClipProperty Property, ClipKey[] Keys, float Every, float After)
{
    /// <summary>The time on the track's own clock.</summary>
    /// <param name="clipTime">Seconds since the present pass of the clip began.</param>
    /// <param name="playTime">Seconds since the clip was started.</param>
    public float TimeAt(double clipTime, double playTime) =>
        Every > 0 ? (float)((playTime - After) % Every) : (float)clipTime - After;

    /// <summary>The key that came last before a time.</summary>
    /// <param name="time">On the track's own clock.</param>
    /// <param name="near">The key of the frame before, since time mostly moves a little.</param>
    /// <returns>-1 before the first key.</returns>
    public int KeyAt(float time, int near)
    {
        var key = near >= 0 && time >= Keys[near].Time ? near : -1;
        while (key < Keys.Length - 1 && Keys[key + 1].Time <= time)
            key++;
        return key;
    }

    /// <summary>The value between two keys.</summary>
    public static Vector4 Between(float time, float fromTime, in Vector4 from, in ClipKey to) =>
        from == to.Value
            ? from
            : Vector4.Lerp(from, to.Value, to.Ease.Apply((time - fromTime) / (to.Time - fromTime)));
}

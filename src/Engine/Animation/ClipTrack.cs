using System.Numerics;
using Quillo.Engine.Animation.Tweens;

namespace Quillo.Engine.Animation;

/// <summary>How one value of one object changes during a clip.</summary>
/// <param name="Path">The object, from the one that plays the clip; empty for that one itself.</param>
/// <param name="Every">When not 0, the keys start anew after so many seconds, whatever the clip's length is.</param>
/// <param name="After">Seconds by which all keys are later.</param>
internal sealed record ClipTrack(string Path, ClipProperty Property, ClipKey[] Keys, float Every, float After)
{
    /// <param name="clipTime">Seconds since the present pass of the clip began.</param>
    /// <param name="playTime">Seconds since the clip was started.</param>
    /// <param name="at">The key that came last; kept from frame to frame, since time mostly moves a little.</param>
    public Vector4 ValueAt(double clipTime, double playTime, ref int at)
    {
        var time = Every > 0 ? (float)((playTime - After) % Every) : (float)clipTime - After;
        if (time < Keys[at].Time)
            at = 0;
        while (at < Keys.Length - 1 && Keys[at + 1].Time <= time)
            at++;
        if (at == Keys.Length - 1 || time <= Keys[at].Time)
            return Keys[at].Value;

        ref readonly var from = ref Keys[at];
        ref readonly var to = ref Keys[at + 1];
        if (from.Value == to.Value)
            return from.Value;
        var part = to.Ease.Apply((time - from.Time) / (to.Time - from.Time));
        return Vector4.Lerp(from.Value, to.Value, part);
    }
}

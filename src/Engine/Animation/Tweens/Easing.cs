namespace Quillo.Engine.Animation.Tweens;

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The part of the way that is done after a part of the time, both 0 to 1.</summary>
    public static float Apply(this Ease ease, float time) => ease switch
    {
        Ease.Linear => time,
        Ease.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(time * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Ease.InQuad => time * time,
        Ease.OutQuad => time * (2 - time),
        Ease.InOutQuad => InOut(Ease.InQuad, time),
        Ease.InCubic => time * time * time,
        Ease.OutCubic => Out(Ease.InCubic, time),
        Ease.InOutCubic => InOut(Ease.InCubic, time),
        Ease.InBack => time * time * (((Overshoot + 1) * time) - Overshoot),
        Ease.OutBack => Out(Ease.InBack, time),
        Ease.InOutBack => InOut(Ease.InBack, time),
        Ease.OutElastic => Elastic(time),
        Ease.OutBounce => Bounce(time),
        Ease.Hold => time < 1 ? 0 : 1,
        _ => throw new ArgumentOutOfRangeException(nameof(ease)),
    };

    /// <summary>
    /// Moves a value towards a goal that may itself move, and keeps its speed from frame to frame, so that it never
    /// jerks. It is there after about the smooth time.
    /// </summary>
    public static float Follow(float value, float goal, ref float speed, float smoothTime, float seconds)
    {
        var pull = 2 / MathF.Max(smoothTime, 1e-4f);
        var away = value - goal;
        var push = (speed + (pull * away)) * seconds;
        var decay = MathF.Exp(-pull * seconds);
        speed = (speed - (pull * push)) * decay;
        return goal + ((away + push) * decay);
    }

    private static float Out(Ease inward, float time) => 1 - inward.Apply(1 - time);

    private static float InOut(Ease inward, float time) =>
        time < 0.5f ? inward.Apply(time * 2) / 2 : 1 - (inward.Apply((1 - time) * 2) / 2);

    private static float Elastic(float time) => time switch
    {
        <= 0 => 0,
        >= 1 => 1,
        _ => 1 + (MathF.Pow(2, -10 * time) * MathF.Sin(((time * 10) - 0.75f) * MathF.Tau / 3)),
    };

    private static float Bounce(float time)
    {
        const float Height = 7.5625f;
        const float Width = 2.75f;
        var (middle, floor) = time switch
        {
            < 1 / Width => (0f, 0f),
            < 2 / Width => (1.5f, 0.75f),
            < 2.5f / Width => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        var away = time - (middle / Width);
        return time >= 1 ? 1 : (Height * away * away) + floor;
    }
}

namespace Quillo.Engine.Animation.Tweens;

/// <summary>How a motion spreads over its time: "in" starts slowly, "out" ends slowly.</summary>
public enum Ease
{
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,

    /// <summary>Draws back before it starts.</summary>
    InBack,

    /// <summary>Shoots past its end and comes back.</summary>
    OutBack,
    InOutBack,

    /// <summary>Swings about its end like a spring.</summary>
    OutElastic,

    /// <summary>Falls on its end and bounces.</summary>
    OutBounce,

    /// <summary>Stays at the start and jumps at the end.</summary>
    Hold,
}

/*
 * Changes nothing itself: Tween counts the seconds and makes the calls added with Then.
 */
using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>Lets time pass.</summary>
internal sealed class DelayTween(SceneObject? owner, float length) : Tween(owner, length, Ease.Linear)
{
    protected override void Begin()
    {
    }

    protected override void Apply(float way)
    {
    }
}

using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>
/// Motion in one line: <c>panel.Transform.ScaleTo(1.1f, 0.16f).Then(Open)</c>. Each starts at once from where the
/// object is.
/// </summary>
public static class TweenExtensions
{
    /// <summary>Moves to a place in the world.</summary>
    public static Tween MoveTo(this Transform transform, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(transform, to, static thing => thing.Position, static (thing, value) => thing.Position = value, seconds, ease);

    /// <summary>Moves to a place counted from the parent's pivot.</summary>
    public static Tween MoveLocalTo(this Transform transform, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(transform, to, static thing => thing.LocalPosition, static (thing, value) => thing.LocalPosition = value, seconds, ease);

    /// <summary>Moves to a place counted from the object's anchors, as templates do.</summary>
    public static Tween MoveAnchoredTo(this Transform transform, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(transform, to, static thing => thing.AnchoredPosition, static (thing, value) => thing.AnchoredPosition = value, seconds, ease);

    /// <summary>Flies to a place in the world in an arc that rises by a height above the straight line.</summary>
    public static Tween MoveInArcTo(this Transform transform, Vector2 to, float height, float seconds, Ease ease = Ease.InOutQuad) =>
        transform.Object.Stage.Tweens.Start(new PathTween(transform, from => Curves.Arc(from, to, height), seconds, ease));

    /// <summary>Moves smoothly through points of the world, at an even speed.</summary>
    public static Tween MoveAlong(this Transform transform, IEnumerable<Vector2> points, float seconds, Ease ease = Ease.OutQuad) =>
        transform.Object.Stage.Tweens.Start(new PathTween(transform, from => Curves.Through([from, .. points]), seconds, ease));

    public static Tween ScaleTo(this Transform transform, float to, float seconds, Ease ease = Ease.OutQuad) =>
        transform.ScaleTo(new Vector2(to), seconds, ease);

    public static Tween ScaleTo(this Transform transform, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(transform, to, static thing => thing.Scale, static (thing, value) => thing.Scale = value, seconds, ease);

    /// <summary>Squeezes the object for a moment, whatever else scales it.</summary>
    public static Tween SqueezeTo(this Transform transform, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(transform, to, static thing => thing.Squeeze, static (thing, value) => thing.Squeeze = value, float.Lerp, transform.Object, seconds, ease);

    /// <summary>Turns by as many degrees as it takes, also more than once around.</summary>
    public static Tween TurnTo(this Transform transform, float degrees, float seconds, Ease ease = Ease.OutQuad) =>
        Start(transform, degrees, static thing => thing.Rotation, static (thing, value) => thing.Rotation = value, float.Lerp, transform.Object, seconds, ease);

    public static Tween SizeTo(this Transform transform, Vector2 to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(transform, to, static thing => thing.Size, static (thing, value) => thing.Size = value, seconds, ease);

    /// <summary>Fades the object with all below it.</summary>
    public static Tween FadeTo(this SceneObject sceneObject, float alpha, float seconds, Ease ease = Ease.OutQuad) =>
        Start(sceneObject, alpha, static thing => thing.Alpha, static (thing, value) => thing.Alpha = value, float.Lerp, sceneObject, seconds, ease);

    public static Tween ColorTo(this Graphic graphic, Color to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(graphic, to, static thing => thing.Color, static (thing, value) => thing.Color = value, Color.Lerp, graphic.Object, seconds, ease);

    public static Tween FillTo(this Image image, float to, float seconds, Ease ease = Ease.OutQuad) =>
        Start(image, to, static thing => thing.Fill, static (thing, value) => thing.Fill = value, float.Lerp, image.Object, seconds, ease);

    /// <summary>Shakes the object about its place, less and less.</summary>
    public static Tween ShakePlace(this Transform transform, float strength, float seconds, float perSecond = 10) =>
        Shake(transform, strength, static thing => thing.AnchoredPosition, static (thing, value) => thing.AnchoredPosition = value, seconds, perSecond);

    /// <summary>Makes the object wobble, less and less.</summary>
    public static Tween ShakeScale(this Transform transform, float strength, float seconds, float perSecond = 10) =>
        Shake(transform, strength, static thing => thing.Scale, static (thing, value) => thing.Scale = value, seconds, perSecond);

    /// <summary>Calls once, later, if the object is still there.</summary>
    public static Tween After(this SceneObject sceneObject, float seconds, Action action) =>
        sceneObject.Stage.Tweens.Delay(seconds, action, sceneObject);

    /// <summary>Ends the object's own tweens where they are.</summary>
    public static void StopTweens(this SceneObject sceneObject) =>
        sceneObject.Stage.Tweens.ForAll(sceneObject, static tween => tween.Stop());

    /// <summary>Brings the object's own tweens to their ends.</summary>
    public static void FinishTweens(this SceneObject sceneObject) =>
        sceneObject.Stage.Tweens.ForAll(sceneObject, static tween => tween.Finish());

    public static void PauseTweens(this SceneObject sceneObject) =>
        sceneObject.Stage.Tweens.ForAll(sceneObject, static tween => tween.Pause());

    public static void PlayTweens(this SceneObject sceneObject) =>
        sceneObject.Stage.Tweens.ForAll(sceneObject, static tween => tween.Play());

    private static Tween Shake(
        Transform transform,
        float strength,
        Func<Transform, Vector2> get,
        Action<Transform, Vector2> set,
        float seconds,
        float perSecond) =>
        transform.Object.Stage.Tweens.Start(new ShakeTween(transform, new Vector2(strength), perSecond, get, set, seconds));

    private static Tween Start(
        Transform transform,
        Vector2 to,
        Func<Transform, Vector2> get,
        Action<Transform, Vector2> set,
        float seconds,
        Ease ease) =>
        Start(transform, to, get, set, Vector2.Lerp, transform.Object, seconds, ease);

    private static Tween Start<TThing, TValue>(
        TThing thing,
        TValue to,
        Func<TThing, TValue> get,
        Action<TThing, TValue> set,
        Func<TValue, TValue, float, TValue> mix,
        SceneObject owner,
        float seconds,
        Ease ease) =>
        owner.Stage.Tweens.Start(new ValueTween<TThing, TValue>(owner, thing, to, get, set, mix, seconds, ease));
}

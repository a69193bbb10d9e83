using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Sounds;

namespace Quillo.Game.UI.Effects;

/// <summary>Flies a handful of things one after another, and rolls numbers.</summary>
public sealed class FlyEffectManager
{
    /// <summary>Seconds that a number rolls.</summary>
    public const float PlayNumberIncreaseDuration = 1;

    private const float Apart = 0.15f;
    private const float RestSeconds = 0.5f;

    private readonly List<SceneObject> _flyObjs = [];

    private static Stage Stage => Stage.Current;

    /// <param name="sourcePos">The start in the world.</param>
    /// <param name="targetPos">The end in the world.</param>
    /// <param name="flyObj">Makes one of the things. It is destroyed soon after it has landed.</param>
    /// <param name="objCount">How many.</param>
    /// <param name="duration">Seconds of the first flight; each further one takes longer.</param>
    /// <param name="flyType">0 for a gentle bow, 1 for a random one; any other leads past the middle of the screen.</param>
    /// <param name="cb">Called when the last one has landed.</param>
    /// <param name="hitObj">Makes what shows for a moment where one lands; the call then comes after the last of these.</param>
    /// <returns>Seconds until all is over.</returns>
    public float FlyTransform(
        Vector2 sourcePos,
        Vector2 targetPos,
        Func<SceneObject> flyObj,
        int objCount,
        float duration,
        int flyType = 0,
        Action? cb = null,
        Func<SceneObject>? hitObj = null)
    {
        var control = flyType switch
        {
            0 => Bow(sourcePos, targetPos),
            1 => RandomBend(sourcePos, targetPos),
            _ => Vector2.Zero,
        };
        return FlyTransform(sourcePos, targetPos, control, flyObj, objCount, duration, cb, hitObj);
    }

    /// <summary>The same along a curve that bends towards a given point.</summary>
    public float FlyTransform(
        Vector2 sourcePos,
        Vector2 targetPos,
        Vector2 controlPos,
        Func<SceneObject> flyObj,
        int objCount,
        float duration,
        Action? cb = null,
        Func<SceneObject>? hitObj = null)
    {
        _flyObjs.RemoveAll(static old => old.IsDying);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.coin_fly);
        for (var i = 0; i < objCount; i++)
        {
            var (thing, isFirst, landed) = (Keep(flyObj()), i == 0, i == objCount - 1 ? cb : null);
            thing.GetOrAdd<FlyTransformEffect>().InitData(sourcePos, controlPos, targetPos, duration + (Apart * i), delay: 0, () =>
            {
                if (isFirst)
                    Manager<AudioManager>.Instance.PlaySound(SfxNameConst.add_coins);
                thing.FadeTo(0, RestSeconds / 2);
                thing.After(RestSeconds, thing.Destroy);
                if (hitObj is null)
                    landed?.Invoke();
                else
                    ShowHit(Keep(hitObj()), targetPos, landed);
            });
        }

        return duration + (Apart * objCount);
    }

    /// <summary>Takes everything out of the air at once; who waits for it to land waits in vain.</summary>
    public void DestroyFlyAnimation()
    {
        foreach (var thing in _flyObjs)
        {
            thing.SetActive(false);
            thing.Destroy();
        }

        _flyObjs.Clear();
    }

    public float PlayNumIncreaseAnim(Label? text, int currentCount, int deltaCount, Action? callBack = null) =>
        Roll(text, currentCount, currentCount + deltaCount, callBack);

    public float PlayNumReduceAnim(Label? text, int currentCount, int deltaCount, Action? callBack = null) =>
        Roll(text, currentCount, currentCount - deltaCount, callBack);

    private static void ShowHit(SceneObject hit, Vector2 place, Action? landed)
    {
        hit.Transform.Position = place;
        hit.After(RestSeconds, () =>
        {
            hit.Destroy();
            landed?.Invoke();
        });
    }

    private SceneObject Keep(SceneObject thing)
    {
        thing.SetActive(true);
        _flyObjs.Add(thing);
        return thing;
    }

    /// <summary>A curve whose middle lies one unit beside the straight way.</summary>
    private static Vector2 Bow(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var middle = from + (way / 2);
        var aside = middle - new Vector2(way.Y, -way.X);
        return aside == Vector2.Zero ? middle : middle + Vector2.Normalize(aside);
    }

    private static Vector2 RandomBend(Vector2 from, Vector2 to) => new(
        from.X + (3 * Stage.Random.NextSingle()) - 1.5f,
        from.Y + ((to.Y - from.Y) * float.Lerp(0.2f, 0.9f, Stage.Random.NextSingle())));

    private static float Roll(Label? text, int from, int to, Action? callBack)
    {
        if (text is not null)
        {
            var roll = Stage.Tweens.Number(from, to, PlayNumberIncreaseDuration, value => text.SetNumber((long)value), owner: text.Object);
            roll.Then(() =>
            {
                text.SetNumber(to);
                callBack?.Invoke();
            });
        }

        return PlayNumberIncreaseDuration;
    }
}

using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation.Tweens;

/// <summary>Leads one value of a thing from where it is to where it should be.</summary>
internal sealed class ValueTween<TThing, TValue>(
    SceneObject? owner,
    TThing thing,
    TValue to,
    Func<TThing, TValue> get,
    Action<TThing, TValue> set,
    Func<TValue, TValue, float, TValue> mix,
    float length,
    Ease ease) : Tween(owner, length, ease)
{
    private TValue _from = default!;

    protected override void Begin() => _from = get(thing);

    protected override void Apply(float way) => set(thing, mix(_from, to, way));
}

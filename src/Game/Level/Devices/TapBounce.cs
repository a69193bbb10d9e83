using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Devices;

/// <summary>Makes a tapped thing swell for a moment. Another tap starts it anew from the thing's true size.</summary>
/// <param name="root">The thing.</param>
/// <param name="onlyTagged">Only what is shown and tagged for it swells, not the whole.</param>
internal sealed class TapBounce(SceneObject root, bool onlyTagged)
{
    private const float Swollen = 1.1f;
    private const float Seconds = 0.08f;

    private readonly List<Transform> _things = [];
    private Tween? _running;

    public void Start()
    {
        _running?.Stop();
        SetSize(1);
        _things.Clear();
        if (onlyTagged)
            Collect(root);
        else
            _things.Add(root.Transform);
        if (_things.Count > 0)
            _running = root.Stage.Tweens.Number(1, Swollen, Seconds, SetSize, owner: root).BackAndForth(2);
    }

    private void Collect(SceneObject at)
    {
        if (!at.ActiveSelf)
            return;
        if (at.Tag == GameCommonConst.C_DoScaleTag)
            _things.Add(at.Transform);
        for (var i = 0; i < at.Children.Count; i++)
            Collect(at.Children[i]);
    }

    private void SetSize(float size)
    {
        foreach (var thing in _things)
            thing.Squeeze = size;
    }
}

using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>One color of the ring that shows how far a food is.</summary>
internal sealed class CookerBar(SceneObject node)
{
    private readonly Image _bar = node.Find("bar")?.Get<Image>()
        ?? throw new InvalidOperationException($"'{node.PathInTree()}' has no image 'bar'.");

    public bool IsShown => node.ActiveSelf;

    public void Show(float ratio)
    {
        node.SetActive(true);
        _bar.Fill = ratio;
    }

    public void Hide() => node.SetActive(false);
}

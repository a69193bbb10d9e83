using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.UI.Lists;

/// <summary>A place in a <see cref="QuilloScrollView"/> that can be tapped, whatever covers it.</summary>
public sealed class QuilloEmptyButton : Behaviour
{
    public event Action? OnPointClick;

    public void OnClick() => OnPointClick?.Invoke();

    protected override void OnCreated()
    {
        if (Object.Graphic is null)
            Object.Add<TouchArea>();
    }
}

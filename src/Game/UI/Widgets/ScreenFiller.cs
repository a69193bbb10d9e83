using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Widgets;

/// <summary>Makes a scene larger where the window is higher or wider than its backdrop.</summary>
public sealed class ScreenFiller : Behaviour, IUpdate
{
    /// <summary>Backdrops reach beyond the sides of a window of the usual shape.</summary>
    private static readonly Vector2 Backdrop = new(1625, 750);

    public void Update()
    {
        var missing = Object.Parent!.Transform.Size / Backdrop;
        Transform.Scale = new Vector2(Math.Max(1, Math.Max(missing.X, missing.Y)));
    }
}

using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Game.UI.Lists;

/// <summary>
/// Stands beside a scroll view and hears taps on it, also those during which the finger slips a little. All empty buttons
/// under the finger get them.
/// </summary>
public sealed class QuilloScrollView : Behaviour, IPointerPressHandler
{
    private const float ShortestTap = 0.05f;

    /// <summary>How far a finger may slip, in parts of the screen's height.</summary>
    private const float MostSlip = 0.16f;

    private readonly List<Graphic> _hit = [];
    private double _lastDownTime;

    /// <summary>Something in the view was pressed.</summary>
    public event Action? OnTapScreen;

    public bool IsTouched { get; private set; }

    /// <summary>Where on the screen it was pressed last.</summary>
    public Vector2 LastTouchPoint { get; private set; }

    public void OnPointerDown()
    {
        IsTouched = true;
        LastTouchPoint = Stage.Pointer.Place;
        _lastDownTime = Stage.Time.RealNow;
        OnTapScreen?.Invoke();
    }

    public void OnPointerUp()
    {
        IsTouched = false;
        var place = Stage.Pointer.Place;
        if (Stage.Time.RealNow - _lastDownTime < ShortestTap || Vector2.Distance(place, LastTouchPoint) > MostSlip * Stage.Screen.Size.Y)
            return;
        _hit.Clear();
        Stage.Drawing.HitAll(place, _hit);
        foreach (var graphic in _hit.ToArray())
            graphic.Object.Get<QuilloEmptyButton>()?.OnClick();
    }
}

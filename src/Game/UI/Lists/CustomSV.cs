/*
 * Finds its scroll view and both buttons once in OnCreated, then polls the strip's range and
 * position in every Update, so the arrows follow drags, glides and changed content without
 * listening to the strip.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.UI.Lists;

/// <summary>A strip with an arrow at each end that jumps there. The arrows show only when not everything fits.</summary>
public sealed class CustomSV : Behaviour, IUpdate
{
    private const float GlideSeconds = 0.25f;

    private Button _previous = null!;
    private Button _next = null!;
    private ScrollView _strip = null!;

    public void Update()
    {
        var isLong = _strip.Range.X > 1;
        _previous.Object.SetActive(isLong);
        _next.Object.SetActive(isLong);
        // One unit of slack keeps an arrow off when the strip rests a fraction short of its end:
        // with a range of 300, the way back opens above 1 and the way on closes from 299.
        _previous.Interactable = _strip.Position.X > 1;
        _next.Interactable = _strip.Position.X < _strip.Range.X - 1;
    }

    protected override void OnCreated()
    {
        _strip = Object.GetInTree<ScrollView>()!;
        _previous = Object.Find("PrevButton")!.Get<Button>()!;
        _next = Object.Find("NextButton")!.Get<Button>()!;
        _previous.Clicked += () => _strip.ScrollTo(Vector2.Zero, GlideSeconds);
        _next.Clicked += () => _strip.ScrollTo(_strip.Range, GlideSeconds);
    }
}

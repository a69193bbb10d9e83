using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>Turns a horizontal scroll view page by page: a short drag turns one page, a shorter one none.</summary>
public sealed class Pager : Behaviour, IUpdate
{
    /// <summary>The part of a page that a drag must cover to turn it.</summary>
    private const float LeastDrag = 0.3f;
    private const float PartPerFrame = 0.05f;

    private ScrollView? _view;
    private float _dragStart;
    private float _part;
    private float _haste;
    private bool _tells;

    /// <summary>Tells when a new page has come to rest.</summary>
    public event Action<int>? PageChanged;

    [Authored]
    public int Pages { get; set; } = 1;

    /// <summary>How quickly pages turn: 4 takes five frames.</summary>
    [Authored]
    public float Haste { get; set; } = 4;

    public int Page { get; private set; }

    public bool IsMoving { get; private set; }

    private ScrollView View => _view ??= Object.Get<ScrollView>()
        ?? throw new InvalidOperationException($"'{Object.PathInTree()}' turns pages, but has no scroll view.");

    /// <summary>Turns to a page, counted from 0; one beyond the ends means the last one there.</summary>
    public void GoTo(int page, float? haste = null)
    {
        var nearest = Math.Clamp(page, 0, Math.Max(0, Pages - 1));
        _tells = nearest != Page;
        Page = nearest;
        _haste = haste ?? Haste;
        _part = 0;
        IsMoving = true;
        View.Stop();
    }

    public void Update()
    {
        if (!IsMoving || View.IsDragged)
            return;
        _part += PartPerFrame;
        var way = Math.Min(1, _part * _haste);
        var place = View.NormalizedPosition;
        place.X += (PlaceOf(Page) - place.X) * way;
        View.NormalizedPosition = place;
        if (way < 1)
            return;
        IsMoving = false;
        if (_tells)
            PageChanged?.Invoke(Page);
    }

    protected override void OnEnabled()
    {
        View.Inertia = false;
        View.DragBegan += OnDragBegan;
        View.DragEnded += OnDragEnded;
    }

    protected override void OnDisabled()
    {
        View.DragBegan -= OnDragBegan;
        View.DragEnded -= OnDragEnded;
    }

    private float PlaceOf(int page) => Pages > 1 ? page / (Pages - 1f) : 0;

    private void OnDragBegan() => _dragStart = View.NormalizedPosition.X;

    private void OnDragEnded()
    {
        var way = View.NormalizedPosition.X - _dragStart;
        var turns = MathF.Abs(way) * Pages >= LeastDrag;
        GoTo(Page + (turns ? Math.Sign(way) : 0));
    }
}

using Quillo.Engine.Objects;

namespace Quillo.Engine.Layout;

/// <summary>Places children one after the other on a line.</summary>
public abstract class LineLayout(int along) : LayoutGroup
{
    private float _gap;
    private bool _stretch;

    /// <summary>Between two neighbours.</summary>
    [Authored]
    public float Gap
    {
        get => _gap;
        set => Change(ref _gap, value);
    }

    /// <summary>Makes the children fill the other direction.</summary>
    [Authored]
    public bool Stretch
    {
        get => _stretch;
        set => Change(ref _stretch, value);
    }

    /// <summary>Whether the line runs downwards.</summary>
    protected virtual bool Descends => false;

    private float Gaps => _gap * Math.Max(0, Shown.Count - 1);

    protected override float ContentSize(int axis)
    {
        var sum = 0f;
        var largest = 0f;
        foreach (var size in Wanted)
        {
            sum += size;
            largest = MathF.Max(largest, size);
        }

        return axis == along ? sum + Gaps : largest;
    }

    protected override void ResizeChildren(int axis)
    {
        if (axis == along)
        {
            ShareRoom();
            return;
        }

        var room = InnerSize[axis];
        for (var i = 0; i < Shown.Count; i++)
        {
            var fills = _stretch || (Wanted[i] > room && GivesWay(Shown[i], axis));
            Resize(Shown[i], axis, fills ? room : Wanted[i]);
        }
    }

    protected override void PlaceChildren()
    {
        var inner = InnerSize;
        var part = Align.ToPart();
        var needed = Gaps;
        foreach (var child in Shown)
            needed += child.Transform.Size[along];

        var at = ((inner[along] - needed) * part[along]) + (Descends ? needed : 0);
        foreach (var child in Shown)
        {
            var size = child.Transform.Size;
            var corner = (inner - size) * part;
            corner[along] = Descends ? at - size[along] : at;
            Place(child, corner);
            at += Descends ? -(size[along] + _gap) : size[along] + _gap;
        }
    }

    private void ShareRoom()
    {
        var room = InnerSize[along] - ContentSize(along);
        var shares = 0f;
        for (var i = 0; i < Shown.Count; i++)
            shares += Share(i, room);

        // Nobody gives up more than it can spare.
        var portion = shares == 0 ? 0 : MathF.Max(-1, room / shares);
        for (var i = 0; i < Shown.Count; i++)
            Resize(Shown[i], along, Wanted[i] + (portion * Share(i, room)));
    }

    /// <summary>How a child takes part in room that is left over, or how much it can give up when there is too little.</summary>
    private float Share(int index, float room)
    {
        var element = Shown[index].Get<LayoutElement>();
        if (room >= 0)
            return element?.Flexible[along] ?? 0;
        return element?.Minimum[along] > 0 || GivesWay(Shown[index], along)
            ? MathF.Max(0, Wanted[index] - (element?.Minimum[along] ?? 0))
            : 0;
    }

    /// <summary>A text without a size of its own can shrink or wrap.</summary>
    private static bool GivesWay(SceneObject child, int axis) =>
        !child.Transform.HasOwnSize(axis) && child.Get<ILayoutItem>() is not null;
}

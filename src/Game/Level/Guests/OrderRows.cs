using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Guests;

/// <summary>Puts the dishes of an order below each other, and makes the bubble as high as they need.</summary>
internal sealed class OrderRows
{
    private const float RowHeight = 61;
    private const float Edge = 7;
    private const float PartOfWayInFrame = 0.2f;
    private const float Near = 0.5f;

    private readonly Transform[] _tallParts;
    private float _height;

    /// <param name="bubble">All its children tagged "Tall" are as high as the order.</param>
    /// <param name="foodFrame">Holds the dishes, which hang down from its place.</param>
    public OrderRows(SceneObject bubble, SceneObject foodFrame) =>
        _tallParts = [.. bubble.Children.Where(part => part != foodFrame && part.Tag == "Tall").Select(part => part.Transform)];

    /// <summary>Sets all rows at once.</summary>
    public void Place(List<OrderSlot> slots)
    {
        for (var i = 0; i < slots.Count; i++)
            slots[i].Node.Transform.LocalPosition = new Vector2(0, YOfRow(i));
        SetHeight(HeightOf(slots.Count));
    }

    /// <summary>Closes gaps bit by bit. While a dish is on its way here, everything stays where it is.</summary>
    public void Glide(List<OrderSlot> slots, bool isFrozen)
    {
        if (isFrozen)
            return;
        var row = 0;
        foreach (var slot in slots)
        {
            if (!slot.Node.ActiveSelf)
                continue;
            var place = slot.Node.Transform.LocalPosition;
            var goal = YOfRow(row++);
            if (place.Y != goal)
                slot.Node.Transform.LocalPosition = place with { Y = Approach(place.Y, goal) };
        }

        if (row > 0 && _height != HeightOf(row))
            SetHeight(Approach(_height, HeightOf(row)));
    }

    private static float YOfRow(int row) => -Edge - (RowHeight * (row + 0.5f));

    private static float HeightOf(int rows) => (RowHeight * rows) + (2 * Edge);

    private static float Approach(float from, float to) =>
        MathF.Abs(to - from) < Near ? to : float.Lerp(from, to, PartOfWayInFrame);

    private void SetHeight(float height)
    {
        _height = height;
        foreach (var part in _tallParts)
            part.Size = part.Size with { Y = height };
    }
}

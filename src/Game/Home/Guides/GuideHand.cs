using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Guides;

/// <summary>The hand that shows what to tap. A tap on it counts as one on what it shows.</summary>
/// <param name="hand">Its object; the tip of the finger is its middle.</param>
public sealed class GuideHand(SceneObject hand)
{
    private const string Tap = "tap";
    private const string TwoTaps = "twice";

    /// <summary>So near an edge, the hand comes from the other side. What it means mostly has its words above it.</summary>
    private static readonly Vector2 Size = new(90, 75);

    private string _gesture = Tap;

    /// <summary>The drawn hand reaches so far from its finger tip, with the way that it moves.</summary>
    private static readonly Vector2 Reach = new(110, 125);

    public bool IsShown => hand.ActiveInTree;

    /// <summary>What it covers of its parent; nothing while it is hidden.</summary>
    public Rect Covered => hand.ActiveSelf
        ? Rect.Nothing.With(hand.Transform.LocalPosition).With(hand.Transform.LocalPosition + (Reach * hand.Transform.Scale * new Vector2(1, -1)))
        : Rect.Nothing;

    /// <summary>Shows how to tap.</summary>
    /// <param name="twice">Two quick taps.</param>
    public void Show(bool twice = false)
    {
        hand.SetActive(true);
        _gesture = twice ? TwoTaps : Tap;
        hand.Get<Animator>()!.Play(_gesture);
    }

    public void Hide() => hand.SetActive(false);

    /// <summary>Puts the finger on a point of the parent.</summary>
    /// <param name="place">The point.</param>
    /// <param name="screen">The size of the parent.</param>
    /// <param name="fromLeft">The hand comes from the left where it has room.</param>
    public void PointAt(Vector2 place, Vector2 screen, bool fromLeft = false)
    {
        var room = (screen / 2) - Size;
        var isFromLeft = fromLeft ? place.X > -room.X : place.X > room.X;
        hand.Transform.LocalPosition = place;
        hand.Transform.Scale = new Vector2(isFromLeft ? -1 : 1, place.Y < -room.Y ? -1 : 1);
    }

    /// <summary>Beckons whoever has tapped elsewhere.</summary>
    public void Wave()
    {
        if (hand.ActiveSelf)
            hand.Get<Animator>()!.Play($"{_gesture}-wave");
    }

    /// <summary>Whether the drawn hand covers a point of the world.</summary>
    public bool Covers(Vector2 place) => IsShown && hand.Find("Hand")!.Transform.Contains(place);
}

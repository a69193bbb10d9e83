using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Tips;

/// <summary>A bubble beside what was tapped. A touch anywhere else closes it.</summary>
public abstract class TipWindow : UIWindowController
{
    /// <summary>How near the bubble comes to the edge of the screen.</summary>
    private const float Margin = 12;

    /// <summary>How near its tail comes to the bubble's corners.</summary>
    private const float TailMargin = 30;

    /// <summary>The part that is moved.</summary>
    protected abstract string Back { get; }

    /// <summary>The bubble itself.</summary>
    protected string TextBack => Back + "/Image";

    protected override void PrivateAwake()
    {
        IsPlayDefaultCloseAudio = false;
        GetItem(TextBack)!.GetOrAdd<OutsidePress>().PressedOutside += () => Leave(part: null);
    }

    /// <summary>Puts the bubble on a node, moved by an offset in the node's units, and pops it up.</summary>
    protected void Place(SceneObject node, Vector2 offset)
    {
        var back = GetItem(Back)!.Transform;
        back.Position = node.Transform.ToWorld(offset);
        Stage.Layout.Run();
        var bubble = GetItem(TextBack)!.Transform;
        KeepOnScreen(bubble, Manager<UIManager>.Instance.Root.Root.Transform, back.Position);
        CommonUtils.TweenOpen(bubble);
    }

    /// <summary>The bubble comes in from the edge of the screen, while its tail keeps pointing at the place.</summary>
    private void KeepOnScreen(Transform bubble, Transform screen, Vector2 world)
    {
        var place = screen.ToLocal(world);
        var tail = GetItem(TextBack + "/Tail")!.Transform;
        if (place.Y + bubble.AnchoredPosition.Y + bubble.Size.Y > (screen.Size.Y / 2) - Margin)
            HangBelow(bubble, tail);

        var room = MathF.Max(0, ((screen.Size.X - bubble.Size.X) / 2) - Margin);
        var shift = Math.Clamp(place.X, -room, room) - place.X;
        var reach = MathF.Max(0, (bubble.Size.X / 2) - TailMargin);
        bubble.AnchoredPosition += new Vector2(shift, 0);
        tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(-shift, -reach, reach) };
    }

    private static void HangBelow(Transform bubble, Transform tail)
    {
        var top = new Vector2(0.5f, 1);
        bubble.Pivot = top;
        bubble.AnchoredPosition = -bubble.AnchoredPosition;
        (tail.AnchorMin, tail.AnchorMax, tail.Rotation) = (top, top, 180);
    }
}

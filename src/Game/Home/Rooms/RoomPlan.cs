using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Rooms;

/// <summary>Blue paper over a room, which unrolls from the left. What the player owns stands on it in its colors.</summary>
internal sealed class RoomPlan
{
    private const string Template = "UI/Basic/UITemplates/RoomPlan";
    private const float UnrollSeconds = 0.4f;
    private const float TraceSeconds = 0.45f;

    private static readonly Microsoft.Xna.Framework.Color Honey = new(255, 206, 64);

    private static readonly Vector2 RoomSize = new(RoomCamera.DesignWidth, RoomCamera.DesignHeight);

    public RoomPlan(SceneObject room, IEnumerable<IReadOnlyList<Vector2>> places)
    {
        Paper = Stage.Current.Templates.Make(Template, room)!;

        // It lies ready for the widest window: the player may pull at the window's edge.
        var whole = Paper.Transform.Size;
        var window = Stage.Current.Screen.Size;
        var middle = whole.X / 2;
        var inView = MathF.Max(RoomSize.X, RoomSize.Y * window.X / window.Y) / 2;
        Paper.Transform.AnchoredPosition = new Vector2(-middle, 0);
        Paper.Transform.Size = whole with { X = middle - inView };
        Paper.Transform.SizeTo(whole with { X = middle + inView }, UnrollSeconds).Then(() => Paper.Transform.Size = whole);

        Lines = new SceneObject("PlanLines", room);
        Lines.Transform.Size = RoomSize;
        var outline = new DashedOutline();
        Lines.Add(outline);
        foreach (var corners in places)
            outline.Add(corners);
        Lines.Alpha = 0;
        Lines.FadeTo(0.85f, UnrollSeconds);
    }

    public SceneObject Paper { get; }

    public SceneObject Lines { get; }

    /// <summary>A line runs once around a place, and then something happens there.</summary>
    public void Trace(IReadOnlyList<Vector2> corners, Action next)
    {
        var line = new SceneObject("Trace", Lines);
        line.Transform.Size = RoomSize;
        var outline = new RunningOutline { Color = Honey };
        line.Add(outline);
        Stage.Current.Tweens.Number(0, 1, TraceSeconds, part => outline.Show(corners, part), Ease.InOutQuad, line).Then(next);
    }

    public void Remove()
    {
        Paper.DestroyNow();
        Lines.DestroyNow();
    }
}

using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Tests.Objects;

public sealed class TransformTests : StageTest
{
    [Fact]
    public void Anchors_follow_the_parent_and_the_canvas_is_ten_units_high()
    {
        var root = new SceneObject("root");
        root.Add<CanvasRoot>();
        var corner = new SceneObject("corner", root);
        corner.Transform.AnchorTo(new Vector2(1, 1));
        corner.Transform.Size = new Vector2(100, 50);
        var wide = new SceneObject("wide", root);
        wide.Transform.Stretch(10);

        Assert.Equal(5, corner.Transform.Position.Y, 4);
        Assert.Equal(new Vector2(1314, 730), wide.Transform.Size);

        Stage.Screen.Resize(new Vector2(2000, 750));
        Assert.Equal(1980, wide.Transform.Size.X, 3);
        Assert.Equal(Stage.Screen.Size, Stage.UiCamera.ToScreen(corner.Transform.Position));
    }

    [Fact]
    public void Moving_to_another_parent_keeps_the_world_place_when_asked()
    {
        var left = new SceneObject("left") { Transform = { AnchoredPosition = new Vector2(3, 4), Rotation = 90, Scale = new Vector2(2) } };
        var right = new SceneObject("right") { Transform = { AnchoredPosition = new Vector2(-1, 0), Rotation = 30 } };
        var child = new SceneObject("child", left) { Transform = { AnchoredPosition = new Vector2(1, 0) } };
        Assert.True(Vector2.Distance(new Vector2(3, 6), child.Transform.Position) < 1e-4);

        child.SetParent(right, keepWorldPlace: true);
        Assert.True(Vector2.Distance(new Vector2(3, 6), child.Transform.Position) < 1e-4);
        Assert.Equal(60, child.Transform.Rotation, 3);
        Assert.Equal(2, child.Transform.Scale.X, 3);
    }

    [Fact]
    public void What_is_squeezed_to_nothing_holds_no_point()
    {
        var hidden = new SceneObject("hidden") { Transform = { Size = new Vector2(100), Scale = Vector2.Zero } };
        Assert.False(hidden.Transform.Contains(Vector2.Zero));
        hidden.Transform.Scale = Vector2.One;
        Assert.True(hidden.Transform.Contains(Vector2.Zero));
    }

    [Fact]
    public void A_flipped_parent_mirrors_its_children()
    {
        var figure = new SceneObject("figure") { Transform = { Flipped = true } };
        var hand = new SceneObject("hand", figure) { Transform = { AnchoredPosition = new Vector2(5, 1) } };
        Assert.Equal(new Vector2(-5, 1), hand.Transform.Position);
    }

    [Fact]
    public void A_flipped_figure_that_a_clip_moves_looks_the_same_under_another_parent()
    {
        var left = new SceneObject("left") { Transform = { Rotation = 40, Scale = new Vector2(2) } };
        var right = new SceneObject("right") { Transform = { Flipped = true, Rotation = -70, AnchoredPosition = new Vector2(3, 1) } };
        var figure = new SceneObject("figure", left) { Transform = { Flipped = true, Rotation = 10 } };
        var before = figure.Transform.World;
        MoveByClip(offset: new Vector2(0, 4), scale: 1.5f, turn: 5);
        figure.SetParent(right, keepWorldPlace: true);
        figure.SetParent(null, keepWorldPlace: true);
        MoveByClip(offset: Vector2.Zero, scale: 1, turn: 0);

        var after = figure.Transform.World;
        Assert.Equal(0, (before - after).Translation.Length(), 3);
        Assert.Equal(before.M11, after.M11, 3);
        Assert.Equal(before.M12, after.M12, 3);
        Assert.Equal(before.M21, after.M21, 3);
        Assert.Equal(before.M22, after.M22, 3);

        void MoveByClip(Vector2 offset, float scale, float turn)
        {
            figure.Transform.ClipOffset = offset;
            figure.Transform.ClipScale = new Vector2(scale);
            figure.Transform.ClipTurn = turn;
        }
    }
}

/*
 * Draws white squares with a SoftGround below or above them and judges from the finished picture
 * whether the edge is blurred. Edge steps the host, renders the stage and compares two pixels, so
 * it sees changes made just before it. The squares lie in the same place, and the topmost one
 * decides.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Tests.Drawing;

public sealed class SoftGroundTests : StageTest
{
    [Fact]
    public void What_lies_below_is_blurred_and_what_lies_above_stays_sharp()
    {
        var root = new SceneObject("root");
        root.Add<CanvasRoot>();
        root.Add<Canvas>();
        AddSquare(root);
        var ground = new SceneObject("ground", root);
        ground.Transform.Stretch();
        ground.Add<SoftGround>();
        Assert.Equal("soft", Edge());

        AddSquare(root);
        Assert.Equal("sharp", Edge());

        // Now the ground lies over both squares, but with alpha 0 it must blur nothing.
        ground.SiblingIndex = 2;
        ground.Alpha = 0;
        Assert.Equal("sharp", Edge());
    }

    private static void AddSquare(SceneObject root)
    {
        var square = new SceneObject("square", root).Add<Image>();
        square.Sprite = square.Stage.Assets.White;
        square.Transform.Size = new System.Numerics.Vector2(200);
    }

    /// <summary>Looks at both sides of the square's left edge.</summary>
    private string Edge()
    {
        Host.Step();
        using var renderer = new PictureRenderer();
        using var picture = renderer.Draw(Stage);
        // The square is 200 wide and centred, so its left edge is 100 pixels left of the middle.
        var (x, y) = ((picture.Width / 2) - 100, picture.Height / 2);
        var (outside, inside) = (picture.GetPixel(x - 2, y).Red, picture.GetPixel(x + 2, y).Red);
        // A sharp edge jumps from dark to white within these four pixels; a blurred one rises by
        // at most half the range.
        return inside - outside > 128 ? "sharp" : "soft";
    }
}

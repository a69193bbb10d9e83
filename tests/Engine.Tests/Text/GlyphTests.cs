/*
 * Checks how letters are drawn into shared pages and from there onto the screen. One test fills a
 * cache of its own, while the others go through the stage, where a step of the host and then
 * Prepare must run before a label's mesh is current. The last test draws a whole picture and reads
 * single pixels from it.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Drawing.Rendering;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.Text.Glyphs;

namespace Quillo.Engine.Tests.Text;

public sealed class GlyphTests : StageTest
{
    [Fact]
    public void A_full_page_opens_another_and_no_two_glyphs_share_a_place()
    {
        var face = Stage.Fonts.Chain(600).Find('A').Face!;
        var glyphs = new GlyphCache();
        var pictures = new List<GlyphPicture>();
        // Each size is a new key, so these 80 pictures can't be served from one another and have
        // to share out the space.
        for (var size = 100; size < 900; size += 10)
            pictures.Add(glyphs.Find(new GlyphKey(face, 34, size, 0, 0)));

        Assert.True(pictures.Select(picture => picture.Page).Distinct().Count() > 1);
        for (var i = 0; i < pictures.Count; i++)
        {
            Assert.InRange(pictures[i].Texels.Max.X, 0, 1);
            Assert.InRange(pictures[i].Texels.Max.Y, 0, 1);
            Assert.DoesNotContain(pictures.Take(i), other => other.Page == pictures[i].Page && other.Texels.Overlaps(pictures[i].Texels));
        }
    }

    [Fact]
    public void Pages_that_ran_full_are_dropped_and_all_texts_drawn_anew()
    {
        var canvas = new SceneObject("canvas");
        canvas.Add<Canvas>();
        var label = new SceneObject("text", canvas).Add<Label>();
        label.Text = "A";
        Host.Step();
        Stage.Drawing.Prepare();
        var page = label.Mesh.Runs[0].Page;

        var face = Stage.Fonts.Chain(600).Find('A').Face!;
        // Sizes start at 1000, far from the label's own, and each adds a new picture until no room
        // is left.
        for (var size = 1000; !Stage.Glyphs.IsFull; size++)
            Stage.Glyphs.Find(new GlyphKey(face, 34, size, 0, 0));
        Host.Step();
        Stage.Drawing.Prepare();

        Assert.False(Stage.Glyphs.IsFull);
        // The label itself did not change, so its new page shows that dropping the old ones made
        // it draw again.
        Assert.NotSame(page, label.Mesh.Runs[0].Page);
    }

    [Fact]
    public void A_letter_has_its_color_and_its_outline_lies_around_it()
    {
        var canvas = new SceneObject("canvas");
        canvas.Add<CanvasRoot>();
        canvas.Add<Canvas>();
        var label = new SceneObject("text", canvas).Add<Label>();
        label.FontSize = 200;
        label.Color = new Microsoft.Xna.Framework.Color(255, 0, 0);
        label.Outline = new Microsoft.Xna.Framework.Color(0, 0, 255);
        label.Text = "A";
        Host.Step();
        using var renderer = new PictureRenderer();
        using var picture = renderer.Draw(Stage);

        // The letter is a box from 50 to 450 and 0 to 700 thousandths, with its middle in the middle of the screen.
        var middle = (X: picture.Width / 2, Y: picture.Height / 2);
        Assert.Equal("#ffff0000", picture.GetPixel(middle.X, middle.Y).ToString());
        // At size 200 the box reaches 40 to the side and 70 up and down, so this is just inside a
        // corner.
        Assert.Equal("#ffff0000", picture.GetPixel(middle.X - 37, middle.Y + 67).ToString());
        // Ten beyond the left edge lies the outline, and 30 beyond it the empty background.
        Assert.Equal("#ff0000ff", picture.GetPixel(middle.X - 50, middle.Y).ToString());
        Assert.Equal("#ff0000ff", picture.GetPixel(middle.X, middle.Y - 80).ToString());
        Assert.Equal("#ff000000", picture.GetPixel(middle.X - 70, middle.Y).ToString());
    }
}

/*
 * Makes groups from short templates, lets the host step once so that the layout runs, and compares
 * the rectangles of the children as text. Fill turns single letters into child elements before the
 * template is loaded, and Places turns the result into the form that the rows of data use. The
 * second test keeps one row and changes its children and its frame, to show what sets off a new
 * layout.
 */
using System.Globalization;
using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Tests.Layout;

public sealed class LayoutTests : StageTest
{
    /// <summary>Children are given as "x y width height" of their rectangle, from the group's lower left corner.</summary>
    [Theory]
    [InlineData("a row fits its content", "<Row gap='10' padding='5'>A B</Row>", "5 15 20 10|35 5 30 30", 70, 40)]
    [InlineData("a row leaves out hidden and ignored children", "<Row gap='10'>H A I B</Row>", "0 10 20 10|30 0 30 30", 60, 30)]
    [InlineData("a row with a size centres", "<Row size='100 40' gap='10'>A B</Row>", "20 15 20 10|50 5 30 30", 100, 40)]
    [InlineData("a row aligned and stretched", "<Row size='100 40' align='right' stretch='true'>A B</Row>", "50 0 20 40|70 0 30 40", 100, 40)]
    [InlineData("a column runs downwards", "<Column size='40 100' align='top-left' gap='4'>A B</Column>", "0 90 20 10|0 56 30 30", 40, 100)]
    [InlineData("a column that rises begins at the bottom", "<Column size='40 100' align='bottom' rises='true' gap='4'>A B</Column>", "10 0 20 10|5 14 30 30", 40, 100)]
    [InlineData("left over room is shared", "<Row size='130 40'>A F G</Row>", "0 15 20 10|20 15 30 10|50 15 80 10", 130, 40)]
    [InlineData("missing room comes from those that can spare it", "<Row size='50 40'>B S</Row>", "0 5 30 30|30 15 20 10", 50, 40)]
    [InlineData("nobody shrinks below its minimum", "<Row size='30 40' align='left'>B S</Row>", "0 5 30 30|30 15 10 10", 30, 40)]
    [InlineData("a grid of columns", "<Grid columns='2' gap='4 2' cellSize='30 20'>A A A</Grid>", "5 27 20 10|39 27 20 10|5 5 20 10", 64, 42)]
    [InlineData("a grid wraps at its width", "<Grid size='70 100' gap='4' align='top'>A B A</Grid>", "8 80 20 10|37 70 30 30|8 46 20 10", 70, 100)]
    [InlineData("a group in a group is as large as its content", "<Column gap='2'>B <Row>A A</Row></Column>", "5 12 30 30|0 0 40 10", 40, 42)]
    public void Children_are_placed(string rule, string template, string places, float width, float height)
    {
        Assets["UI/A.xml"] = Fill(template);
        var group = Stage.Templates.Make("UI/A")!;
        Host.Step();
        // The rule stands on both sides only so that a failure names it. For the first row the
        // width is 5 + 20 + 10 + 30 + 5 = 70 and the height 5 + 30 + 5 = 40.
        Assert.Equal((rule, new Vector2(width, height)), (rule, group.Transform.Size));
        // For shared room, 130 - 20 - 10 - 40 leaves 60, split 1 to 2, so F becomes 30 wide and G
        // 80. For missing room, B and S need 70 of 50, and S gives up the 20, as its minimum is
        // 10. The wrapping grid fits two cells of 30 with a gap of 4 into 70, which leaves 3 at
        // each side.
        Assert.Equal((rule, places), (rule, Places(group)));
    }

    [Fact]
    public void A_layout_follows_what_changes()
    {
        Assets["UI/A.xml"] = Fill("<Object size='100 50'><Row name='row' anchor='stretch' align='left'>A B</Row></Object>");
        var frame = Stage.Templates.Make("UI/A")!;
        var row = frame.Find("row")!;
        Host.Step();
        Assert.Equal("0 20 20 10|20 10 30 30", Places(row));

        row.Children[0].Transform.Size = new Vector2(50, 10);
        Host.Step();
        Assert.Equal("0 20 50 10|50 10 30 30", Places(row));

        // The row is stretched over the frame and grows with it: A now lies at (70 - 10) / 2 = 30.
        frame.Transform.Size = new Vector2(100, 70);
        Host.Step();
        Assert.Equal("0 30 50 10|50 20 30 30", Places(row));

        // The destroyed child stays in the list until the next step, so B is still at index 1
        // below. RebuildNow must already leave the dead one out and put B at 0.
        row.Children[0].Destroy();
        Stage.Layout.RebuildNow(row);
        Assert.Equal(0, Corner(row.Children[1], row).X);

        // Hiding, showing and moving a child within one frame must still end with the row putting
        // it back to 0.
        row.Children[1].SetActive(false);
        row.Children[1].SetActive(true);
        row.Children[1].Transform.AnchoredPosition += new Vector2(7, 0);
        Host.Step();
        Assert.Equal("0 20 30 30", Places(row));
    }

    private static string Fill(string template)
    {
        var parts = new Dictionary<string, string>
        {
            ["A"] = "<Object size='20 10'/>",
            ["B"] = "<Object size='30 30'/>",
            ["H"] = "<Object size='90 90' active='false'/>",
            ["I"] = "<LayoutElement size='90 90' ignored='true'/>",
            ["F"] = "<LayoutElement size='10 10' flexible='1 0'/>",
            ["G"] = "<LayoutElement size='40 10' flexible='2 0'/>",
            ["S"] = "<LayoutElement size='40 10' minimum='10 0'/>",
        };
        // Spaces around the tags make each letter a word of its own: "<Row>A B</Row>" gives
        // "<Row>", "A", "B" and "</Row>". Only whole words are replaced, so letters within
        // attributes stay.
        return string.Join(' ', template.Replace(">", "> ").Replace("<", " <").Split(' ').Select(word => parts.GetValueOrDefault(word, word)));
    }

    /// <summary>
    /// Leaves out hidden and ignored children, which the group doesn't place. The invariant culture
    /// keeps the decimal point the same on all machines.
    /// </summary>
    private static string Places(SceneObject group) => string.Join('|', group.Children
        .Where(child => child.ActiveSelf && child.Get<Engine.Layout.LayoutElement>() is not { Ignored: true })
        .Select(child => string.Create(
            CultureInfo.InvariantCulture,
            $"{Corner(child, group).X} {Corner(child, group).Y} {child.Transform.Size.X} {child.Transform.Size.Y}")));

    /// <summary>
    /// Measures from the group's lower left corner. With origins in the middle, a child of 20 by 10
    /// at (-20, 0) has its corner at (-30, -5); the corner of a group of 100 by 40 is (-50, -20),
    /// which gives (20, 15). Rounding hides float noise.
    /// </summary>
    private static Vector2 Corner(SceneObject child, SceneObject group)
    {
        var corner = child.Transform.LocalPosition + child.Transform.Corner - group.Transform.Corner;
        return new Vector2(MathF.Round(corner.X, 2), MathF.Round(corner.Y, 2));
    }
}

/*
 * Drives a scroll list that shows many rows with a few reused cell objects. The constructor builds
 * a small template: rows 100 high with a gap of 10, so one row starts every 110, in a view 500
 * high. Tests call Setup with a fill callback, scroll, and compare the cells that Find returns
 * with the index last filled into them.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Tests;
using Quillo.Engine.UI;
using Quillo.Game.UI.Lists;

namespace Quillo.Game.Tests.UI.Lists;

public sealed class ReuseScrollViewTests : StageTest
{
    private readonly SceneObject _top;
    private readonly ReuseScrollView _list;
    /// <summary>
    /// Maps a cell object to the index it was last filled with; its count is therefore the number
    /// of different objects the list has used.
    /// </summary>
    private readonly Dictionary<SceneObject, int> _filled = [];

    public ReuseScrollViewTests()
    {
        Assets["UI/List.xml"] = """
            <ScrollView size="200 500" content="Viewport/Content" with="ReuseScrollView" template="Viewport/Content/Row" gap="10">
              <Object name="Viewport" anchor="stretch">
                <Object name="Content" anchor="wide-top"><Object name="Row" anchor="top" size="200 100"/></Object>
              </Object>
            </ScrollView>
            """;
        _top = Stage.Templates.Make("UI/List")!;
        _list = _top.Get<ReuseScrollView>()!;
    }

    [Fact]
    public void A_long_list_needs_few_objects_and_every_cell_shows_what_belongs_there()
    {
        _list.Setup(1000, (cell, index) => _filled[cell] = index);
        // Small steps, far jumps and moves backwards, because a reused cell could keep an old
        // index or place in any of them.
        foreach (var first in new[] { 0, 1, 2, 7, 500, 499, 3, 995 })
        {
            _list.ScrollTo(first);
            var position = _top.Get<ScrollView>()!.Position.Y;
            // Covers the rows that touch the view. At position 770 that is 770 / 110 = 7 up to
            // below 1270 / 110 = 11.5, so rows 7 to 11.
            for (var index = (int)(position / 110); index < Math.Min(1000, (position + 500) / 110); index++)
            {
                var cell = _list.Find(index)!;
                Assert.Equal((index, true), (_filled[cell], cell.ActiveSelf));
                Assert.Equal(-index * 110, cell.Transform.AnchoredPosition.Y);
            }
        }

        Assert.InRange(_filled.Count, 5, 7);
    }

    /// <summary>
    /// Row 10 belongs at -1100. From row 0 the view ends at 500, so the pinned row waits one whole
    /// pitch above that, at -390; from row 8 it is in view and lies on its place; from row 15 it
    /// stops at the upper edge, -1650.
    /// </summary>
    [Theory]
    [InlineData(0, -390)]
    [InlineData(8, -1100)]
    [InlineData(15, -1650)]
    public void A_pinned_row_lies_on_its_place_or_waits_at_the_edge(int first, float place)
    {
        _list.Setup(100, (cell, index) => _filled[cell] = index);
        var own = _list.Template.Clone();
        _list.Pin(own, 10);
        _list.ScrollTo(first);
        Assert.Equal((place, own.Parent!.Children.Count - 1), (own.Transform.AnchoredPosition.Y, own.SiblingIndex));
    }

    [Fact]
    public void A_list_can_begin_at_its_other_end()
    {
        _list.Reversed = true;
        _list.Setup(20, (cell, index) => _filled[cell] = index);
        // Reversed, index 0 lies lowest, at 19 * 110, and the list starts out scrolled to it.
        // Index 6 is then above the view and has no cell.
        Assert.Equal(19 * -110, _list.Find(0)!.Transform.AnchoredPosition.Y);
        Assert.Null(_list.Find(6));

        _list.ScrollTo(19);
        Assert.Equal(0, _list.Find(19)!.Transform.AnchoredPosition.Y);
        Assert.Null(_list.Find(0));
    }

    [Fact]
    public void The_chosen_cell_and_the_one_before_it_are_filled_anew()
    {
        var filled = new List<int>();
        _list.Setup(20, (_, index) => filled.Add(index));
        filled.Clear();
        _list.Select(2);
        _list.Select(3);
        // Select(2) fills row 2; Select(3) fills row 2 again, to take the mark off, and then row
        // 3.
        Assert.Equal([2, 2, 3], filled);
        _list.Setup(2, (_, _) => { });
        Assert.Equal(-1, _list.Selected);
    }

    /// <summary>
    /// Three rows need 3 * 110 - 10 = 320, as no gap follows the last. A negative count is treated
    /// as zero.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-5, 0)]
    [InlineData(3, 320)]
    public void A_short_list_is_as_long_as_it_must_be(int count, float height)
    {
        // The longer list comes first, so cells that were in use must be switched off by the
        // second Setup.
        _list.Setup(20, (cell, index) => _filled[cell] = index);
        _list.Setup(count, (cell, index) => _filled[cell] = index);
        Assert.Equal(height, _top.Find("Viewport/Content")!.Transform.Size.Y);
        Assert.Equal(Math.Max(0, count), _top.Find("Viewport/Content")!.Children.Count(cell => cell.ActiveSelf));
        Assert.Null(_list.Find(Math.Max(0, count)));
    }
}

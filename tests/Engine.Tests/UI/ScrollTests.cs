/*
 * Checks how a view scrolls by finger, by wheel and by code, and how its bar and its pages follow.
 * Most tests show the same list: six cells of 100 in a window of 300, so the position runs from 0
 * at the top to 300 at the end. Drags go through ControlTest, one frame per step. Holding still
 * before letting go takes the speed out, and without it the content is thrown.
 */
using System.Numerics;
using Quillo.Engine.UI;

namespace Quillo.Engine.Tests.UI;

public sealed class ScrollTests : ControlTest
{
    private const string List = """
        <ScrollView size="200 300" with="TouchArea ClipArea" content="content">
          <Column name="content" anchor="wide-top">
            <Button name="0" size="200 100"/><Button name="1" size="200 100"/><Button name="2" size="200 100"/>
            <Button name="3" size="200 100"/><Button name="4" size="200 100"/><Button name="5" size="200 100"/>
          </Column>
        </ScrollView>
        """;

    [Fact]
    public void A_press_that_becomes_a_drag_scrolls_and_clicks_nothing()
    {
        var list = Show(List);
        var view = list.Get<ScrollView>()!;
        var clicks = 0;
        foreach (var cell in list.Find("content")!.Children)
            cell.Get<Button>()!.Clicked += () => clicks++;

        // The finger stops for 20 frames before it lets go, so no throw adds to the distance. Up
        // to 20 units may be lost before the press becomes a drag.
        Drag(On(list), On(list, 0, 120), hold: 20);
        var scrolled = view.Position.Y;
        Assert.InRange(scrolled, 100, 120);
        Assert.Equal(0, clicks);
        // Normalized, the top is 1 and the end 0, so the share of the 300 is taken from 1.
        Assert.Equal(1 - (scrolled / 300), view.NormalizedPosition.Y, 3);

        Click(list);
        Assert.Equal(1, clicks);

        // Cells outside the window can't be hit.
        Press(On(list, 0, 160));
        Release(On(list, 0, 160));
        // The point is ten above the window's edge at 150. A cell lies there, since at least 100
        // has scrolled out at the top.
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_bar_shows_the_part_that_is_seen()
    {
        var window = Show($"""
            <Object size="220 300">
              {List}
              <Object name="bar" size="300 10" with="ScrollBar" thumb="thumb"><Object name="thumb" size="10 10"/></Object>
            </Object>
            """);
        var thumb = window.Find("bar/thumb")!.Transform;
        Host.Run(2);
        // Half of the content is seen, so the thumb takes half of the bar's 300. At the end it has
        // moved by the other half.
        Assert.Equal((150, 0), (thumb.Size.X, thumb.AnchoredPosition.X));
        window.GetInTree<ScrollView>()!.ScrollTo(new Vector2(0, 300));
        Host.Run(2);
        Assert.Equal((150, 150), (thumb.Size.X, thumb.AnchoredPosition.X));
    }

    [Fact]
    public void A_throw_runs_on_until_the_next_press()
    {
        var list = Show(List);
        var view = list.Get<ScrollView>()!;
        // Twelve units a frame and no hold, so the content still has speed when the finger leaves.
        Drag(On(list), On(list, 0, 60), frames: 5);
        var thrown = view.Position.Y;
        Host.Run(10);
        Assert.True(view.Position.Y > thrown + 20);
        // The press alone has to stop it, and it stays while the finger rests.
        Press(On(list));
        var stopped = view.Position.Y;
        Host.Run(5);
        Assert.Equal(stopped, view.Position.Y);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_is_held_in_sight_stays_though_the_player_scrolls(bool isStillDragged)
    {
        var list = Show(List);
        var view = list.Get<ScrollView>()!;
        Press(On(list));
        // Reports straight to the pointer, because Hold has to come in the middle of the drag, or
        // in the throw if the finger has just left.
        Stage.Pointer.Report(On(list, 0, 60), true);
        Host.Run(2);
        Stage.Pointer.Report(On(list, 0, 90), isStillDragged);
        Host.Run(1);
        view.Hold(list.Find("content")!.Children[1]);
        var held = view.Position.Y;
        // Another 50 units of movement, which must not shift the held cell.
        Stage.Pointer.Report(On(list, 0, 140), isStillDragged);
        Host.Run(20);
        Assert.Equal(held, view.Position.Y);
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic, true)]
    [InlineData(ScrollMovement.Clamped, false)]
    public void Beyond_its_end_a_view_gives_way_and_comes_back(ScrollMovement movement, bool givesWay)
    {
        var list = Show(List);
        var view = list.Get<ScrollView>()!;
        view.Movement = movement;
        var furthest = 0f;
        // Notes the furthest point on the way, since the view may already be coming back when the
        // drag ends.
        view.Scrolled += () => furthest = Math.Min(furthest, view.Position.Y);
        Drag(On(list), On(list, 0, -100));
        Assert.Equal(givesWay, furthest < -20);
        // The finger went 100 beyond the end, and the content follows by less than that.
        Assert.True(furthest > -80);
        Host.Run(60);
        Assert.Equal(0, view.Position.Y);
    }

    [Fact]
    public void Code_and_wheel_move_the_content()
    {
        var list = Show(List);
        var view = list.Get<ScrollView>()!;
        var cells = list.Find("content")!.Children;
        view.ScrollTo(cells[3]);
        // The cell spans 300 to 400, and with its middle in the middle of the window that makes
        // 350 - 150 = 200.
        Assert.Equal(200, view.Position.Y, 2);
        view.ScrollTo(cells[5], 0.2f);
        Host.Run(13);
        // Centring the last cell would need 400, but the content ends at 300.
        Assert.Equal(300, view.Position.Y, 2);
        view.NormalizedPosition = new Vector2(0, 1);
        Assert.Equal(0, view.Position.Y, 2);

        // Puts the pointer over the list without a press before the wheel turns.
        Stage.Pointer.Report(On(list), false);
        Stage.Pointer.ReportWheel(-1);
        Host.Run(20);
        Assert.Equal(90, view.Position.Y, 1);

        cells[0].Destroy();
        cells[1].Destroy();
        cells[2].Destroy();
        Host.Run(60);
        // Three cells fill the window exactly, so there is nothing left to scroll and the view
        // returns from 90 to its start.
        Assert.Equal(0, view.Position.Y, 2);
    }

    [Fact]
    public void Pages_turn_by_a_short_drag_and_stay_for_a_shorter_one()
    {
        var pages = Show("""
            <ScrollView size="300 100" horizontal="true" vertical="false" with="TouchArea Pager" pages="3" content="content">
              <Row name="content" anchor="tall-left"><Object size="300 100"/><Object size="300 100"/><Object size="300 100"/></Row>
            </ScrollView>
            """);
        var pager = pages.Get<Pager>()!;
        var told = new List<int>();
        pager.PageChanged += told.Add;

        // Thirty of a page's 300 units are too few to turn it, while the 100 of the next drag are
        // enough.
        Drag(On(pages, 50), On(pages, 20), hold: 5);
        Host.Run(10);
        Assert.Equal(0, pages.Get<ScrollView>()!.Position.X, 2);
        Drag(On(pages, 50), On(pages, -50), hold: 5);
        Host.Run(10);
        Assert.Equal(300, pages.Get<ScrollView>()!.Position.X, 2);
        // Beyond the last page, so it goes to page 2. The next call asks for that same page and
        // must not be told again.
        pager.GoTo(7);
        Host.Run(10);
        pager.GoTo(2);
        Host.Run(10);
        Assert.Equal([1, 2], told);
    }
}

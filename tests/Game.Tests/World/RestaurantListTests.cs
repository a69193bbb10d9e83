/*
 * Taps through the restaurant list and checks by its scroll position that arrows stop at whole
 * cards and that a visit to a restaurant leaves the list where it was.
 */
using Quillo.Engine.UI;
using Quillo.Game.Tests.UI;
using Quillo.Game.World.Places;

namespace Quillo.Game.Tests.World;

public sealed class RestaurantListTests : HomeTest
{
    [Fact]
    public void Arrows_go_their_way_and_stop_where_a_card_begins()
    {
        Play("reach 5061\nopen Common/QuilloRestaurantList\nwait 60");
        // Turn is lazy, so the taps happen while Equal walks the sequence. From 0 the first Next
        // goes two cards on, to 2, and the second goes one, to 3.
        Assert.Equal([1, 0], Turn("Previous", 2));
        Assert.Equal([2, 3], Turn("Next", 2));
    }

    [Fact]
    public void Whoever_only_looks_at_a_restaurant_is_at_its_card_again()
    {
        Play("""
            reach 5061
            open Common/QuilloRestaurantList
            wait 60
            tap Panel/Previous
            wait 60
            tap 140 300
            until LevelProperty/ROOT 900
            wait 60
            key Escape
            gone LevelProperty
            wait 60
            """);
        Assert.Equal(0, QuilloRestaurantListController.Opened!.Object.Find("Panel/Scroll View")!.Get<ScrollView>()!.Position.X);
    }

    /// <summary>Where the list stands after each tap, in cards.</summary>
    private IEnumerable<float> Turn(string arrow, int times)
    {
        var list = QuilloRestaurantListController.Opened!.Object.Find("Panel/Scroll View")!.Get<ScrollView>()!;
        // Dividing the scroll position by the width of one card gives a whole number where a card
        // begins and a fraction in between.
        var width = list.Content.Children[1].Transform.Size.X;
        for (var left = times; left > 0; left--)
        {
            Play($"tap Panel/{arrow}\nwait 40");
            yield return MathF.Round(list.Position.X / width, 2);
        }
    }
}

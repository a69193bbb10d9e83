/*
 * Checks the places that PagePacker gives to sprites: large ones get a page alone, and the rest
 * lie tightly without touching, even on a copy four times smaller.
 */
using Quillo.ContentBuild.Atlases;

namespace Quillo.ContentBuild.Tests.Atlases;

public sealed class PagePackerTests
{
    [Fact]
    public void A_backdrop_has_a_page_of_its_own()
    {
        var places = PagePacker.Pack([(100, 100), (1950, 1160), (50, 50), (1950, 1159)], out var pages);
        // Places follow the order of the input: the two large sprites fill pages 0 and 1, the
        // small ones share page 2.
        Assert.Equal([2, 0, 2, 1], places.Select(place => place.Page));
        Assert.Equal((1960, 1168), pages[0]);
    }

    [Fact]
    public void Sprites_and_their_borders_never_share_a_pixel_of_the_smallest_copy()
    {
        const int smallestCopy = 4;
        var random = new Random(7);
        var sizes = Enumerable.Range(0, 400).Select(_ => (Width: random.Next(1, 700), Height: random.Next(1, 500))).ToList();

        var places = PagePacker.Pack(sizes, out var pages);

        // One cell stands for 4 by 4 pixels, which is a single pixel of the smallest copy; null
        // means that no sprite has it yet.
        var owners = pages.Select(page => new int?[page.Width / smallestCopy, page.Height / smallestCopy]).ToList();
        for (var i = 0; i < sizes.Count; i++)
        {
            var (left, top) = (places[i].X - PagePacker.Border, places[i].Y - PagePacker.Border);
            var (right, bottom) = (places[i].X + sizes[i].Width + PagePacker.Border, places[i].Y + sizes[i].Height + PagePacker.Border);
            // The start rounds down and the end up, so a cell touched in part counts: an end of 13
            // gives 4, and cell 3 with pixel 12 is checked.
            for (var x = left / smallestCopy; x < (right + smallestCopy - 1) / smallestCopy; x++)
            {
                for (var y = top / smallestCopy; y < (bottom + smallestCopy - 1) / smallestCopy; y++)
                {
                    Assert.Null(owners[places[i].Page][x, y]);
                    owners[places[i].Page][x, y] = i;
                }
            }
        }

        var area = sizes.Sum(size => (long)size.Width * size.Height);
        Assert.True(area > 0.75 * pages.Sum(page => (long)page.Width * page.Height), "The pages hold too much empty room.");
    }
}

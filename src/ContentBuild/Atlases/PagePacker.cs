using Quillo.Engine.Content;

namespace Quillo.ContentBuild.Atlases;

/// <summary>
/// Finds places for sprites on as little page as it can. Sprites keep a border that smaller copies of the page
/// can blur into, and lie on multiples of four, so that no pixel of those copies mixes two sprites.
/// </summary>
public static class PagePacker
{
    /// <summary>The border round a sprite on every side.</summary>
    public const int Border = 4;

    public const int LargestSprite = LargestPage - 2 * Border;

    private const int LargestPage = 4096;

    /// <summary>
    /// What is about as large as the window has a page of its own: of a room's backdrops, only the one that shows is in
    /// the player's memory.
    /// </summary>
    private const int BackdropArea = 1_500_000;
    private const int Grid = 4;
    private const int WidthStep = 256;

    /// <returns>A place for each size, in the order of the sizes.</returns>
    public static PagePlace[] Pack(IReadOnlyList<(int Width, int Height)> sizes, out List<(int Width, int Height)> pages)
    {
        var places = new PagePlace[sizes.Count];
        var waiting = Enumerable.Range(0, sizes.Count)
            .OrderByDescending(i => sizes[i].Height)
            .ThenByDescending(i => sizes[i].Width)
            .ToList();

        pages = [];
        foreach (var i in waiting.Where(i => sizes[i].Width * sizes[i].Height > BackdropArea))
        {
            places[i] = new PagePlace(pages.Count, Border, Border);
            pages.Add((Cell(sizes[i].Width), Cell(sizes[i].Height)));
        }

        waiting.RemoveAll(i => sizes[i].Width * sizes[i].Height > BackdropArea);
        while (waiting.Count > 0)
        {
            var page = FillBestPage(sizes, waiting);
            foreach (var (i, x, y) in page.Placed)
                places[i] = new PagePlace(pages.Count, x + Border, y + Border);
            waiting = waiting.Except(page.Placed.Select(placed => placed.Index)).ToList();
            pages.Add((page.Edge.Width, page.Edge.Height));
        }

        return places;
    }

    /// <summary>Takes the smallest page that holds all, or else the fullest of the largest ones.</summary>
    private static FilledPage FillBestPage(IReadOnlyList<(int Width, int Height)> sizes, List<int> waiting)
    {
        var best = new FilledPage(new Skyline(0, 0), []);
        for (var width = WidthStep; width <= LargestPage; width += WidthStep)
        {
            var page = new FilledPage(new Skyline(width, LargestPage), []);
            foreach (var i in waiting)
            {
                if (page.Edge.TryPlace(Cell(sizes[i].Width), Cell(sizes[i].Height), out var x, out var y))
                    page.Placed.Add((i, x, y));
            }

            var more = page.Placed.Count.CompareTo(best.Placed.Count);
            if (more > 0 || (more == 0 && page.Area < best.Area))
                best = page;
        }

        return best;
    }

    private static int Cell(int length) => (length + 2 * Border + Grid - 1) / Grid * Grid;

    private sealed record FilledPage(Skyline Edge, List<(int Index, int X, int Y)> Placed)
    {
        public int Area => Edge.Width * Edge.Height;
    }
}

/*
 * Simulates opening packs and reports how many cards, doubles and fragments they give and how long
 * pages and the album take to fill. Run counts in local collections through one long series of
 * draws, then CountUntilFirstPage makes a second series in which fragments may buy what is
 * missing. Both draw through GalleryUtils.DrawPack, and the album's LotteryCount is put back after
 * the second. As an iterator, Run does nothing until its first line is asked for.
 */
using System.Globalization;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.DevTools;

/// <summary>
/// Opens many packs and counts what is in them, with the restaurants that the player has opened. Each time an album is
/// full, the next one begins empty; the player's own stays as it is.
/// </summary>
internal static class PackSurvey
{
    private const int StarLevels = 5;

    public static IEnumerable<string> Run(int packs)
    {
        var tables = Manager<GalleryConfigManager>.Instance;
        var album = Manager<GalleryModelManager>.Instance;
        var pack = tables.CardBagConfig;
        GalleryUtils.GetLastUnlockedRestaurant(out var rooms);
        // Restaurant cards count only if their room is unlocked; otherwise the album could wait
        // for cards the player cannot get yet.
        var all = tables.CardConfigs
            .Where(card => pack.PicType.Contains(card.PicType) && (card.GalleryType != GalleryType.RESTAURANT || rooms.Contains(card.MapRoom)))
            .ToList();
        var pages = all.GroupBy(static card => (card.PicType, card.PicActType, card.MapRoom)).ToList();
        var owned = new HashSet<int>();
        // One entry more than there are levels, so that a card's stars index it directly; entry 0
        // is not reported.
        var stars = new int[StarLevels + 1];
        var (cards, doubles, fragments, sinceFull, patience) = (0, 0, 0L, 0, album.LotteryCount);
        var full = new List<int>();
        var pageFull = pages.ToDictionary(static page => page.Key, static _ => new List<int>());

        for (var i = 0; i < packs; i++)
        {
            sinceFull++;
            foreach (var card in GalleryUtils.DrawPack(pack))
            {
                cards++;
                stars[card.CardStar]++;
                if (owned.Add(card.CardId))
                    continue;
                doubles++;
                fragments += card.CardChipReward;
            }

            foreach (var page in pages)
            {
                // A page has as many entries as there are full albums until it fills in the
                // current one. After two full albums, a page with two entries may get its third,
                // and then no more until the album is full. This must run before full grows.
                if (pageFull[page.Key].Count == full.Count && page.All(card => owned.Contains(card.CardId)))
                    pageFull[page.Key].Add(sinceFull);
            }

            // Only the counts are compared, which relies on packs holding no card outside all.
            if (owned.Count < all.Count)
                continue;
            full.Add(sinceFull);
            owned.Clear();
            sinceFull = 0;
        }

        var first = CountUntilFirstPage(pack, pages.First().ToList(), packs);
        // Restored before the first yield, so it is done even if the caller stops reading early.
        album.LotteryCount = patience;
        yield return string.Create(CultureInfo.InvariantCulture, $"{packs} packs, {cards} cards, {all.Count} kinds");
        for (var star = 1; star <= StarLevels; star++)
            yield return string.Create(CultureInfo.InvariantCulture, $"{star} stars: {(double)stars[star] / packs:0.000} a pack");
        yield return string.Create(CultureInfo.InvariantCulture, $"doubles: {(double)doubles / packs:0.00} a pack, {(double)fragments / packs:0.0} fragments");
        foreach (var page in pages)
            yield return $"page {page.Key}, {page.Count()} cards: full after {Describe(pageFull[page.Key])}";
        yield return $"first page, with what fragments buy: full after {Describe(first)}";
        yield return $"album: full after {Describe(full)}";
    }

    /// <summary>Players who keep their fragments until these buy all that is missing on the page.</summary>
    private static List<int> CountUntilFirstPage(CardBagConfig pack, List<CardConfig> page, int packs)
    {
        var counts = new List<int>();
        var owned = new HashSet<int>();
        var (opened, fragments) = (0, 0);
        for (; packs > 0; packs--)
        {
            opened++;
            // Only a double of the Blue kind pays; a new card or another kind adds 0. Doubles from
            // other pages pay too, as owned holds all cards drawn.
            foreach (var card in GalleryUtils.DrawPack(pack))
                fragments += owned.Add(card.CardId) || card.GalleryDebrisType != GalleryDebrisType.Blue ? 0 : card.CardChipReward;
            // The fragments must cover all missing cards at once: for two at 30 and 50, 79 are too
            // few and 80 fill the page. What is left over is dropped for the next round.
            if (page.Where(card => !owned.Contains(card.CardId)).Sum(static card => card.CardChip) > fragments)
                continue;
            counts.Add(opened);
            owned.Clear();
            (opened, fragments) = (0, 0);
        }

        return counts;
    }

    /// <summary>
    /// A round still unfinished when the packs run out is in no list, so "never" means not once
    /// within these packs.
    /// </summary>
    private static string Describe(List<int> counts) => counts.Count == 0
        ? "never"
        : string.Create(CultureInfo.InvariantCulture, $"{counts.Average():0} packs ({counts.Min()} to {counts.Max()})");
}

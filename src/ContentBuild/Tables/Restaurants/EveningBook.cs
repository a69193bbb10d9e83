/*
 * Walks through the wave numbers from the first row to the last, blends the numbers of the two
 * rows around each wave, and lets an OrderBook seeded with the wave draw its guests into one long
 * list. The rows must not be empty and must ascend by wave.
 */
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>Writes the waves of an evening that never ends, from a few rows between which it grows harder.</summary>
public static class EveningBook
{
    private const int Id = 1;

    public static EveningWaves Write(IReadOnlyList<SheetRow> rows, Larder larder)
    {
        var guests = new List<TimelineCustomerInfo>();
        var beginnings = new List<int>();
        var patience = new List<int>();
        for (var wave = rows[0].Number("wave"); wave <= rows[^1].Number("wave"); wave++)
        {
            // With rows for waves 1 and 5, wave 2 lies a quarter of the way, so patience going
            // from 40 to 20 gives 35. On a row's own wave both are the same row, and 0 avoids
            // dividing by zero.
            var next = rows.First(row => row.Number("wave") >= wave);
            var last = rows.Last(row => row.Number("wave") <= wave);
            var way = next == last ? 0 : (float)(wave - last.Number("wave")) / (next.Number("wave") - last.Number("wave"));
            // Waves of 5, 6 and 7 guests give 5 and 11; the first wave's start at 0 is left out.
            if (guests.Count > 0)
                beginnings.Add(guests.Count);
            patience.Add((int)Between("patience"));
            // The menu is not blended: it stays that of the earlier row until the next row's wave.
            // Guests are cut to a whole number.
            guests.AddRange(new OrderBook(last, wave, larder).Draw(last.Names("menu"), (int)Between("guests"), Between("dishes"), Between("gap")));

            float Between(string column) => float.Lerp(last.Decimal(column), next.Decimal(column), way);
        }

        return new EveningWaves
        {
            Level = new CopyConfig { OverlappedDefaultPatience = patience[0], PromptLocation = beginnings, PatientTime = patience, CustomerGapTime = [1] },
            Timeline = new TimelineConfig { LevelId = Id, Infos = guests },
        };
    }
}

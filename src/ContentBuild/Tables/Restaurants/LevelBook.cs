/*
 * Makes a timeline and a config with the same id for each row of "levels", in the order of the
 * sheet. For each row an OrderBook draws the guests, and LevelGoal turns the goal into a number
 * from those guests and the advised prices. The larder and the upgrades must therefore be complete
 * before this is constructed.
 */
using System.Globalization;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>The levels of a restaurant and their guests.</summary>
public sealed class LevelBook
{
    /// <summary>
    /// The position is the number written to the config, so "burn nothing" is 2 and a blank cell 0.
    /// Reordering the words would change the rules of existing levels.
    /// </summary>
    private static readonly string[] Rules = ["", "waste nothing", "burn nothing", "lose nobody", "no mistakes"];

    private readonly RestaurantSheets _sheets;
    private readonly Larder _larder;
    private readonly IReadOnlyList<UpgradeConfig> _upgrades;
    private readonly List<CopyConfig> _levels = [];
    private readonly List<TimelineConfig> _timelines = [];

    public LevelBook(RestaurantSheets sheets, Larder larder, IReadOnlyList<UpgradeConfig> upgrades)
    {
        _sheets = sheets;
        _larder = larder;
        _upgrades = upgrades;
        IReadOnlyList<string> menu = [];
        foreach (var row in sheets.Rows("levels"))
        {
            // A blank menu repeats the one above, so the first row must name its own; drawing
            // guests needs at least one dish.
            menu = row.Has("menu") ? row.Names("menu") : menu;
            Add(row, menu);
        }
    }

    public IReadOnlyList<CopyConfig> Levels => _levels;

    public IReadOnlyList<TimelineConfig> Timelines => _timelines;

    /// <summary>The mistake that ends a level.</summary>
    public static int RuleOf(SheetRow row) => Array.IndexOf(Rules, row["rule"]) is >= 0 and var rule
        ? rule
        : throw row.Unknown("rule", row["rule"], Rules.Skip(1));

    private void Add(SheetRow row, IReadOnlyList<string> menu)
    {
        var id = _sheets.Level(row, "level");
        // The last digit counts levels within a cell from 1, so 3042 gives 1 and picks the second
        // entry of the lists of gems, crepes and experience.
        var place = id % 10 - 1;
        // Seeded with the id, so renumbering a level changes its guests, and with them a goal
        // given as a share.
        var guests = new OrderBook(row, id, _larder).Draw(menu);
        var goal = LevelGoal.Of(row, guests, new AdvisedPrices(_larder.Foods, _upgrades, id));
        var patience = row.Numbers("patience");
        var rushes = row.Numbers("rush");
        _timelines.Add(new TimelineConfig { LevelId = id, Infos = guests });
        // The first patience doubles as the default, so the column needs at least one number. The
        // gap list has a single 1 when there is any rush and is empty otherwise.
        _levels.Add(new CopyConfig
        {
            LevelId = id,
            MapId = _sheets.Map.ToString(CultureInfo.InvariantCulture),
            UnlockFragment = row.Has("key") ? 1 : 0,
            ShuffleTimeline = place == 0 ? 1 : 0,
            OverlappedDefaultPatience = patience[0],
            LevelPassValue = goal.Value,
            BonusDiamond = _sheets.Facts.Numbers("gems")[place],
            BonusFsStar = _sheets.IsInFoodStreet ? _sheets.Facts.Numbers("crepes")[place] : 0,
            LevelPassType = goal.Kind,
            TimeOut = row.Number("time"),
            LevelFailType = RuleOf(row),
            CookerExp = _sheets.Facts.Numbers("experience")[place],
            PromptLocation = rushes,
            PatientTime = patience,
            CustomerGapTime = [.. rushes.Take(1).Select(_ => 1f)],
        });
    }
}

/*
 * Expands the rows of four sheets into configs while it is constructed: one for each place of a
 * plate, source or slot, and for cookers one for each pairing of place and job. Names of foods are
 * resolved through the larder, which must be complete beforehand. The cookers also write back to
 * it, since CookingJob.Of adds their recipes to the larder's list, so recipes should be read after
 * the desk is built.
 */
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>The devices, plates and food sources on the desk of a restaurant.</summary>
public sealed class Desk
{
    private const int Endless = -1;
    private const string StartedByTap = "starts";
    private const string TappedTogether = "all";

    private static readonly Dictionary<string, int> PropKinds = new()
    {
        ["bottle"] = PropKind.Bottle,
        ["spoon"] = PropKind.Spoon,
        ["static"] = PropKind.Static,
        ["bottle and cup"] = PropKind.BottleAndCup,
        ["sandwich"] = PropKind.Sandwich,
    };

    private readonly RestaurantSheets _sheets;
    private readonly Larder _larder;
    private readonly Places _places;

    public Desk(RestaurantSheets sheets, Larder larder, Places places)
    {
        _sheets = sheets;
        _larder = larder;
        _places = places;
        Cookers = [.. sheets.Rows("cookers").SelectMany(ToCookers)];
        Plates = [.. sheets.Rows("plates").SelectMany(ToPlates)];
        Sources =
        [
            .. sheets.Rows("sources").SelectMany(row => ToSources(row, Endless)),
            .. sheets.Rows("slots").SelectMany(row => ToSources(row, limit: 1)),
        ];
    }

    public IReadOnlyList<CookRegionConfig> Cookers { get; }

    public IReadOnlyList<PlateRegionConfig> Plates { get; }

    public IReadOnlyList<FoodRegionConfig> Sources { get; }

    /// <summary>A place has a row for each food that it can cook.</summary>
    private IEnumerable<CookRegionConfig> ToCookers(SheetRow row)
    {
        var jobs = CookingJob.Of(row, _larder);
        // The id joins area and job: three jobs in area 12 get 120, 121 and 122. A place must stay
        // below eleven jobs, or its ids run into those of area 13.
        return _places.Of(row).SelectMany(place => jobs.Select((job, i) => ToCooker(row, place, job, place.Area * 10 + i)));
    }

    private CookRegionConfig ToCooker(SheetRow row, Place place, CookingJob job, int id)
    {
        // A blank cell and "all" both leave the cooker starting by itself; "starts" turns that
        // off. Other words are refused here, before they could pass as blank.
        var tap = row["tap"];
        if (tap is not ("" or StartedByTap or TappedTogether))
            throw row.Unknown("way to tap a cooker", tap, [StartedByTap, TappedTogether]);
        // With "all", each place but the first points to the first one's area: areas 5, 6 and 7
        // get the triggers 0, 5 and 5.
        var first = _places.Of(row)[0];
        // The times must line up with the job's recipes. With "then", the phases last "cooks for",
        // "then" and "keeps for", which suits "a > b > c" with a burnt end. Without it, "keeps
        // for" moves up to the second phase, where "a > b" has its burnt recipe, and the third
        // stays empty. Recipe gives 0 for a phase that the job lacks.
        var mustBeTurned = row.Has("then");
        var keepsFor = row.Decimals("keeps for");
        // The first name is the node and the second its kind. The kind is read as soon as there is
        // a node, so both must be given.
        var prop = row.Names("prop");
        return new CookRegionConfig
        {
            Id = id,
            AreaId = place.Area,
            Name = row["node"],
            SupplyMaterial = job.Takes.Id,
            AutoStart = tap == StartedByTap ? 0 : 1,
            AutoGatherCount = row.Number("gathers", blank: 1),
            PhaseTime1 = row.Decimals("cooks for"),
            PhaseFormulaId1 = job.Recipe(0),
            PhaseTime2 = mustBeTurned ? row.Decimals("then") : keepsFor,
            PhaseFormulaId2 = job.Recipe(1),
            PhaseTime3 = mustBeTurned ? keepsFor : [],
            PhaseFormulaId3 = job.Recipe(2),
            ProgressBarStyle = 1,
            AudioBegin = job.IsCooked ? _sheets.Facts["cooking begins"] : "",
            AudioWork = row["sound"],
            AudioEnd = job.IsCooked ? _sheets.Facts["food is ready"] : "",
            AudioBurnt = job.IsCooked ? _sheets.Facts["food burns"] : "",
            ActionInstantCook = 1,
            TriggerCooker = tap == TappedTogether && place != first ? first.Area : 0,
            HungNode = place.Node,
            AnimNode = prop.Count > 0 ? prop[0] : "",
            AnimType = prop.Count > 0 ? FindPropKind(prop[1], row) : 0,
            IsDirectServeToCustomer = job.IsServedAtOnce,
        };
    }

    private static int FindPropKind(string name, SheetRow row) =>
        PropKinds.TryGetValue(name, out var kind)
            ? kind
            : throw row.Unknown("kind of prop", name, PropKinds.Keys);

    private IEnumerable<PlateRegionConfig> ToPlates(SheetRow row)
    {
        // What the plate holds is worked out once for the row and given to each of its places. The
        // larder compares these foods with the lowest part of each mix.
        var beginnings = row.Names("begins with").Select(name => _larder.Find(name, row)).ToList();
        var holds = _larder.PlatedOn(beginnings).Select(food => food.Id).ToList();
        // Written as "node: food food". The foods after the colon are split at single spaces, so a
        // food's name can have no space here; without a colon the list stays empty.
        var ornament = row["ornament"].Split(':', StringSplitOptions.TrimEntries);
        return _places.Of(row).Select(place => new PlateRegionConfig
        {
            Id = place.Area,
            AreaId = place.Area,
            SupplyMaterials = holds,
            HungNode = place.Node,
            StaticSpritesBindArea = place.Area,
            IsCombinedRawFood = row.Has("feeds"),
            DependOnFoodNode = ornament[0],
            DependOnFoodList = ornament.Length > 1 ? [.. ornament[1].Split(' ').Select(name => _larder.Find(name, row).Id)] : [],
        });
    }

    /// <summary>
    /// Rows of "sources" and "slots" differ just in the limit: -1 for the first, 1 for the second.
    /// </summary>
    private IEnumerable<FoodRegionConfig> ToSources(SheetRow row, int limit) =>
        _places.Of(row).Select(place => new FoodRegionConfig
        {
            Id = place.Area,
            AreaId = place.Area,
            SupplyMaterial = _larder.Find(row["food"], row).Id,
            Limit = limit,
            HungNode = place.Node,
        });
}

/*
 * Lists the nodes and animation clips that a restaurant's tables ask for and its desk template
 * lacks. Missing begins with a fixed set of paths, then passes each row of four tables to the
 * check for its kind and drops repeated sentences. Rows for sources, plates and cookers go through
 * CheckDevice, which finds the device on the desk and applies the caller's test to each of its
 * looks. The food lookup is built with the object; the checks run only while the result is
 * enumerated.
 */
using Quillo.Engine.Templates;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;

namespace Quillo.ContentBuild.Templates;

/// <summary>Compares the desk of a restaurant with its tables.</summary>
internal sealed class DeskNodes(TemplateNode desk, MapTables tables)
{
    /// <summary>
    /// A source with this Limit needs no AnchorNode, and CheckCooker does not count it as a slot to
    /// fill.
    /// </summary>
    private const int Endless = -1;

    private static readonly string[] Always =
    [
        "NPC/Entrance1", "NPC/Entrance2", "NPC/Seat1", "NPC/Seat2", "NPC/Seat3", "NPC/Seat4",
        "Dustbin", "EffectLandingPosition", "FlyCoinRoot", "FlyFoodRoot", "ResponseArea",
    ];

    /// <summary>The clips of a prop by its kind; "#" stands for the restaurant.</summary>
    private static readonly Dictionary<int, string[]> PropClips = new()
    {
        [PropKind.Bottle] = ["Map#_drink_idle", "Map#_drink_move", "Map#_drink_work", "Map#_drink_move2"],
        [PropKind.Spoon] = ["map#_drink_idle", "map#_drink_ready", "map#_drink_move", "map#_drink_move2", "map#_drink_work", "map#_drink_move3"],
        [PropKind.Static] = ["Map#_drink_idle", "Map#_drink_work"],
        [PropKind.BottleAndCup] = ["Map#_drink_idle", "Map#_drink_move", "Map#_drink_work", "Map#_drink_move2"],
        [PropKind.Sandwich] = ["Map#_drink_idle", "Map#_drink_move", "Map#_drink_work", "Map#_drink_move2"],
    };

    /// <summary>
    /// Two foods with one Id throw here, and the checks index by Id, so a row that names an unknown
    /// food throws instead of yielding a sentence.
    /// </summary>
    private readonly Dictionary<int, FoodConfig> _foods = (tables.FoodConfigs ?? []).ToDictionary(food => food.Id);

    /// <summary>A sentence for each node that the tables name and the desk does not have.</summary>
    public IEnumerable<string> Missing() =>
        desk.Without(Always)
            .Concat((tables.DecorationConfigs ?? []).SelectMany(CheckDecoration))
            .Concat((tables.FoodRegionConfigs ?? []).SelectMany(CheckSource))
            .Concat((tables.PlateRegionConfigs ?? []).SelectMany(CheckPlate))
            .Concat((tables.CookRegionConfigs ?? []).SelectMany(CheckCooker))
            .Distinct();

    private IEnumerable<string> CheckDecoration(DecorationConfig row)
    {
        // Of several names with commas between them only the first is looked up: "a,b" checks "a".
        // A bind type other than 0 asks for three levels beneath it, so a missing node gives three
        // sentences.
        var name = row.HungNode.Split(',')[0];
        return desk.Without(row.UpgradeBindType == 0 ? [name] : [$"{name}/Level0", $"{name}/Level1", $"{name}/Level2"]);
    }

    private IEnumerable<string> CheckSource(FoodRegionConfig row) =>
        CheckDevice(row.HungNode, hasZone: true, look => row.Limit == Endless ? [] : look.Without("AnchorNode"));

    private IEnumerable<string> CheckPlate(PlateRegionConfig row)
    {
        // Goes from the supplied foods to their ingredients and from those to their hanging
        // points: a point "a, b" asks for "Scale/a" and "Scale/b". Empty names must go before the
        // prefix is added, or "Scale/" would be reported as missing.
        var parts = row.SupplyMaterials
            .SelectMany(food => _foods[food].Ingredients)
            .SelectMany(part => _foods[part].FoodHungPoint.Names())
            .Append(row.DependOnFoodNode)
            .Where(static node => node.Length > 0)
            .Select(static node => "Scale/" + node)
            .ToArray();
        return CheckDevice(row.HungNode, hasZone: true, look => look.Without(parts));
    }

    private IEnumerable<string> CheckCooker(CookRegionConfig row)
    {
        // Throws when no formula has this id.
        var first = tables.FormulaConfigs!.First(formula => formula.Id == row.PhaseFormulaId1);
        // True when the first formula's output is what a limited source supplies. Such a cooker
        // needs an AnchorNode, and no zone of its own under ResponseArea.
        var fillsSlot = (tables.FoodRegionConfigs ?? []).Any(slot => slot.Limit != Endless && slot.SupplyMaterial == first.OutPut);
        string[] needed =
        [
            .. first.Ingredients.Count > 0 ? FoodNodes(row) : [],
            .. fillsSlot ? ["AnchorNode"] : Array.Empty<string>(),
            .. row.AnimType is 0 or PropKind.Static ? Array.Empty<string>() : ["AnimNode"],
        ];
        // The prop is sought from the root of the desk, not within the device, so it is checked
        // once and not for each look.
        return CheckDevice(row.HungNode, hasZone: !fillsSlot, look => look.Without(needed))
            .Concat(row.AnimNode.Length > 0 ? CheckProp(row) : []);
    }

    /// <summary>Where a cooker shows the food that was put in; one for several foods or for dishes has a node for each part.</summary>
    private IEnumerable<string> FoodNodes(CookRegionConfig row)
    {
        // The count includes the row itself, so more than 1 means that another cooker shares the
        // area.
        var showsParts = row.IsDirectServeToCustomer || tables.CookRegionConfigs!.Count(other => other.AreaId == row.AreaId) > 1;
        var parts = showsParts
            ? _foods[row.SupplyMaterial].Ingredients.Select(part => $"Work/Phase0/food/{_foods[part].FoodHungPoint}")
            : [];
        return ["Work/Phase0/food", "Work/Phase1", "Overcooked/food", .. row.PhaseFormulaId3 > 0 ? ["Work/Phase2", "TurnOver"] : Array.Empty<string>(), .. parts];
    }

    private IEnumerable<string> CheckProp(CookRegionConfig row)
    {
        if (desk.Find(row.AnimNode) is not { } prop)
            return [$"there is no '{row.AnimNode}'"];
        // Whole division: area 12034 belongs to map 12, and "Map#_drink_idle" becomes
        // "Map12_drink_idle".
        var map = row.AreaId / 1000;
        // A spoon needs each clip in all its looks, the other kinds on the prop itself. One look
        // without the clip is enough for a sentence.
        var moving = row.AnimType == PropKind.Spoon ? prop.Looks() : [prop];
        return PropClips[row.AnimType]
            .Select(clip => clip.Replace("#", $"{map}"))
            .Where(clip => moving.Any(look => look.Clips?.Find(clip) is null))
            .Select(clip => $"'{row.AnimNode}' has no clip '{clip}'");
    }

    private IEnumerable<string> CheckDevice(string node, bool hasZone, Func<TemplateNode, IEnumerable<string>> checkLook)
    {
        if (desk.Find(node) is not { } device)
            return [$"there is no '{node}'"];
        // Looks that lack the same node give equal sentences, which Missing folds into one, so the
        // level is not told. The zone belongs to the desk and is asked for once.
        return device.Looks().SelectMany(checkLook).Select(reason => $"{node}: {reason}")
            .Concat(hasZone ? desk.Without("ResponseArea/" + node) : []);
    }
}

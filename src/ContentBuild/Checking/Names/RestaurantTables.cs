/*
 * Describes the sheet of a restaurant as types: a property of the outer class is a table, and its
 * item class holds the columns. KnownTables lists it for the folder "restaurants", and NamesCheck
 * follows the types and their marks to learn what a cell must name. Several marks point back into
 * this same sheet, so tables depend on each other's columns. Columns without a mark are still
 * searched for text keys.
 */
using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>The sheet of a restaurant. The build finds by itself what it names of its own foods and devices.</summary>
internal sealed class RestaurantTables
{
    /// <summary>The desk, and the pictures of orders beside it.</summary>
    public const string Desk = "UI/Cooking/Map{map}/";

    public List<Facts>? Restaurant { get; set; }

    /// <summary>
    /// Orders name their food by the "food" column here, not by the id.
    /// </summary>
    public List<Food>? Foods { get; set; }

    public List<OrderNodes>? Orders { get; set; }

    public List<DishParts>? Dishes { get; set; }

    /// <summary>
    /// Dishes and plates refer to a cooker by its "node", so a node renamed here must be renamed
    /// under "finished in" and "feeds" as well.
    /// </summary>
    public List<Cooker>? Cookers { get; set; }

    public List<Plate>? Plates { get; set; }

    public List<Source>? Sources { get; set; }

    /// <summary>
    /// Slots share the row class of Sources, so a column or mark changed there applies to both
    /// tables.
    /// </summary>
    public List<Source>? Slots { get; set; }

    public List<Upgrade>? Upgrades { get; set; }

    public List<Decoration>? Decorations { get; set; }

    /// <summary>
    /// Openings are looked up in the "level" column of this table. A renamed level has to follow in
    /// the columns marked as openings: Opens, Recommended, From and Kitchen.
    /// </summary>
    public List<UsualLevel>? Levels { get; set; }

    public List<EveningWave>? Evening { get; set; }

    public List<TrailLevel>? Trail { get; set; }

    internal sealed class Facts
    {
        /// <summary>
        /// Other tables of this sheet have no such column, so the {map} in their patterns is not
        /// found in their rows and comes from KnownNames.FindFact.
        /// </summary>
        [Restaurant] public int Map { get; set; }

        /// <summary>
        /// The values 0 and -1 are dropped before the lookup, so they pass without a row in
        /// "worlds".
        /// </summary>
        [Row("worlds")] public int World { get; set; }

        public string? Rounds { get; set; }

        public string? Gems { get; set; }

        public string? Crepes { get; set; }

        public string? Experience { get; set; }

        [Sound, JsonPropertyName("cooking begins")]
        public string? Begin { get; set; }

        [Sound, JsonPropertyName("food is ready")]
        public string? Ready { get; set; }

        [Sound, JsonPropertyName("food burns")]
        public string? Burnt { get; set; }
    }

    internal sealed class Food
    {
        public int Id { get; set; }

        [JsonPropertyName("food")]
        public string? Name { get; set; }

        public string? Role { get; set; }

        public string? Price { get; set; }

        [Opening] public string? Opens { get; set; }

        /// <summary>
        /// The name is put behind the path of the desk: with map 3, "pot" must exist as
        /// "UI/Cooking/Map3/pot". Commas separate several names.
        /// </summary>
        [Template(Desk + "*")] public string? Picture { get; set; }

        /// <summary>
        /// What follows a colon is not checked, and commas separate the nodes before it: "a,b:c" is
        /// checked as "a" and "b".
        /// </summary>
        [Node(Desk), JsonPropertyName("hangs on")]
        public string? Nodes { get; set; }

        public int Layer { get; set; }

        [Sound] public string? Sound { get; set; }
    }

    internal sealed class OrderNodes
    {
        [Row("foods", "food")] public string? Food { get; set; }

        [Node(Desk), JsonPropertyName("hangs on")]
        public string? Nodes { get; set; }
    }

    internal sealed class DishParts
    {
        public int Id { get; set; }

        public string? Dish { get; set; }

        public string? Parts { get; set; }

        [Opening] public string? Opens { get; set; }

        [Row("cookers", "node"), JsonPropertyName("finished in")]
        public string? Cooker { get; set; }
    }

    /// <summary>What has places on the desk.</summary>
    internal abstract class Device
    {
        public int Area { get; set; }

        [Node(Desk)] public string? Node { get; set; }

        public int Places { get; set; }

        [Opening] public string? Opens { get; set; }
    }

    internal sealed class Cooker : Device
    {
        public string? Cooks { get; set; }

        [JsonPropertyName("cooks for")]
        public string? Time { get; set; }

        public string? Then { get; set; }

        [JsonPropertyName("keeps for")]
        public string? Rest { get; set; }

        [JsonPropertyName("burns to")]
        public string? Burnt { get; set; }

        public int Gathers { get; set; }

        /// <summary>
        /// The part before the first comma is checked as a node; the kind of prop behind it is not.
        /// </summary>
        [Prop] public string? Prop { get; set; }

        [Sound] public string? Sound { get; set; }

        public string? Tap { get; set; }
    }

    internal sealed class Plate : Device
    {
        [JsonPropertyName("begins with")]
        public string? Beginnings { get; set; }

        [Row("cookers", "node")] public string? Feeds { get; set; }

        [Node(Desk)] public string? Ornament { get; set; }
    }

    internal sealed class Source : Device
    {
        public string? Food { get; set; }
    }

    internal sealed class Upgrade
    {
        public int Id { get; set; }

        /// <summary>
        /// The whole cell is one name, commas included: "oven" is looked up as
        /// "&amp;key.Upgrade_oven".
        /// </summary>
        [Text("&key.Upgrade_*")] public string? Item { get; set; }

        /// <summary>
        /// Each mark is checked by itself, so "oven" needs all three pictures, ending in -0, -1 and
        /// -2. Problems that come out in the same words for a line are told once.
        /// </summary>
        [Sprite("Map{map}Atlas/*-0"), Sprite("Map{map}Atlas/*-1"), Sprite("Map{map}Atlas/*-2")]
        public string? Picture { get; set; }

        public string? Foods { get; set; }

        public string? Devices { get; set; }

        public string? Experience { get; set; }

        public string? Coins { get; set; }

        [Opening] public string? Recommended { get; set; }
    }

    internal sealed class Decoration
    {
        [Node(Desk)] public string? Node { get; set; }

        public string? Open { get; set; }

        public string? Closed { get; set; }

        /// <summary>
        /// A blank cell splits into no names, so it passes beside "yes" and "no".
        /// </summary>
        [OneOf("yes", "no")] public string? Golden { get; set; }

        [JsonPropertyName("looks like")]
        public string? Look { get; set; }

        [Opening] public string? From { get; set; }
    }

    /// <summary>Who comes, and what they order.</summary>
    internal abstract class Guests
    {
        [JsonPropertyName("guests")]
        public int Count { get; set; }

        public float Dishes { get; set; }

        public float Gap { get; set; }

        public string? Patience { get; set; }

        public string? Menu { get; set; }
    }

    internal sealed class EveningWave : Guests
    {
        public int Wave { get; set; }
    }

    internal sealed class TrailLevel : Guests
    {
        public string? Level { get; set; }

        /// <summary>
        /// Unlike the trail's own level above, which has no mark, this must name a row of the usual
        /// levels.
        /// </summary>
        [Opening] public string? Kitchen { get; set; }

        public string? Goal { get; set; }

        public string? Rule { get; set; }

        public int Time { get; set; }
    }

    internal sealed class UsualLevel : Guests
    {
        public string? Level { get; set; }

        public string? Goal { get; set; }

        public string? Rule { get; set; }

        public int Time { get; set; }

        public string? Rush { get; set; }

        /// <summary>
        /// With a single allowed value, the choice is between "yes" and a blank cell.
        /// </summary>
        [OneOf("yes")] public string? Key { get; set; }
    }
}

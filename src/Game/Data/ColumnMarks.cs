namespace Quillo.Game.Data;

/// <summary>A text of the game's languages, with "&amp;key." before it.</summary>
public sealed class TextAttribute(string pattern = "*") : NamesAttribute(pattern);

/// <summary>A picture, by its atlas and its name there.</summary>
public sealed class SpriteAttribute(string pattern = "*") : NamesAttribute(pattern);

/// <summary>A set of pictures.</summary>
public sealed class AtlasAttribute : NamesAttribute;

/// <summary>What is downloaded in one piece.</summary>
public sealed class BundleAttribute : NamesAttribute;

/// <summary>A sound or a tune.</summary>
public sealed class SoundAttribute : NamesAttribute;

/// <summary>A template, by its path in the built content.</summary>
public sealed class TemplateAttribute(string pattern) : NamesAttribute(pattern);

/// <summary>An object in a template. Of several that are numbered, the name alone is enough.</summary>
/// <param name="templates">How the paths of the templates begin that may have it.</param>
public class NodeAttribute(string templates) : NamesAttribute($"{templates}#*");

/// <summary>Who speaks in a story, with a mood, or a scene in the place of a person.</summary>
public sealed class LookAttribute : NamesAttribute;

/// <summary>A window, by the path with which the game opens it.</summary>
public sealed class WindowAttribute : NamesAttribute;

/// <summary>The id of a level; -1 for none. It can't be left blank.</summary>
public class LevelAttribute : NamesAttribute;

/// <summary>A level, or another number that goes with the condition in "OpenType".</summary>
public sealed class OpeningLevelAttribute : LevelAttribute
{
    public OpeningLevelAttribute() => When = "OpenType=1,5";
}

/// <summary>The id of a food or dish.</summary>
public sealed class FoodAttribute : NamesAttribute;

/// <summary>Things to improve in a kitchen, by their ids: <c>{ "101": 2 }</c>.</summary>
public sealed class UpgradesAttribute : NamesAttribute;

/// <summary>The id of a place on a restaurant's desk: a cooker, a plate, a source.</summary>
public sealed class DeviceAttribute : NamesAttribute;

/// <summary>An everyday guest.</summary>
public sealed class GuestAttribute : NamesAttribute;

/// <summary>What a guest can do.</summary>
public sealed class GuestActionAttribute : NamesAttribute;

/// <summary>What a daily task counts.</summary>
public sealed class TaskKindAttribute : NamesAttribute;

/// <summary>What an award counts.</summary>
public sealed class AwardKindAttribute : NamesAttribute;

/// <summary>A step of what opens by itself at home.</summary>
public sealed class PopStepAttribute : NamesAttribute;

/// <summary>Another table of the same file.</summary>
public sealed class TableAttribute : NamesAttribute;

/// <summary>One of a few words or numbers that code knows.</summary>
public sealed class OneOfAttribute : NamesAttribute
{
    /// <param name="values">An enum, or a class with constants.</param>
    public OneOfAttribute(Type values) => Values = values;

    public OneOfAttribute(params string[] words) => Words = words;

    public Type? Values { get; }

    public IReadOnlyList<string> Words { get; } = [];
}

/// <summary>A row of another table.</summary>
/// <param name="table">Its name, where need be with that of its folder before it: "ads/bonus". One in the same file comes first.</param>
/// <param name="column">The column by which the row is known; the first one, when empty.</param>
public class RowAttribute(string table, string column = "") : NamesAttribute
{
    public string Table => table;

    public string Column => column;
}

/// <summary>A reward, or several.</summary>
public class RewardAttribute() : RowAttribute("game/rewards");

/// <summary>Rewards, each with its count, as in "101,20;6,3".</summary>
public sealed class RewardsAttribute : RewardAttribute;

public sealed class BoostAttribute() : RowAttribute("boosts");

/// <summary>What the store sells.</summary>
public sealed class ProductAttribute() : RowAttribute("shop");

/// <summary>A card of the album.</summary>
public sealed class CardAttribute() : RowAttribute("cards");

public sealed class RestaurantAttribute() : RowAttribute("cooking_room");

public sealed class RoomAttribute() : RowAttribute("home/room");

/// <summary>A place in a room.</summary>
public sealed class PlaceAttribute() : RowAttribute("room_node");

/// <summary>The first line of a story, or a later one.</summary>
public sealed class StoryAttribute() : RowAttribute("story");

/// <summary>What a wallet holds.</summary>
public class WalletAttribute() : RowAttribute("global_item");

/// <summary>A price, as in "1001,100".</summary>
public sealed class PriceAttribute : WalletAttribute;

/// <summary>Says what else a class reads: the tables of a file or the columns of a row for which it has no property.</summary>
/// <param name="names">What they are called, with "*" for any letters.</param>
/// <param name="type">What each of them holds.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OthersAttribute(string names, Type type) : Attribute
{
    public string Names => names;

    public Type Type => type;
}

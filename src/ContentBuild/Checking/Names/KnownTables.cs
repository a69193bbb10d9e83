/*
 * Answers which tables the game reads in a folder of sheets, as columns that carry a name and a
 * row type. Tables of the home come from reflection over the subclasses of TableBase, guests get a
 * table per figure with ActionConfig as its type, and other folders take the columns of the
 * classes listed for them. A folder that is in none of these gives an empty list.
 */
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Guests;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Gallery.Holidays;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.Energy;

namespace Quillo.ContentBuild.Checking.Names;

/// <summary>What the game reads in each folder of sheets.</summary>
internal static class KnownTables
{
    public const string Home = "home";
    private const string Guests = "guests";

    /// <summary>What the tables in a folder of sheets are read as. Those of the home have a class each.</summary>
    private static readonly Dictionary<string, Type[]> Folders = new()
    {
        ["ads"] = [typeof(RewardAdTables)],
        ["albums"] = [typeof(GalleryActivityTables)],
        ["bundles"] = [typeof(MoreguestBundleTables)],
        ["difficulty"] = [typeof(DynamicLevelTables), typeof(GroupSheets)],
        ["energy"] = [typeof(BuyEnergyBundleTables)],
        ["gallery"] = [typeof(AlbumSheets), typeof(GalleryTables)],
        ["game"] = [typeof(GameTables)],
        ["guides"] = [typeof(GGTables)],
        ["offers"] = [typeof(CFTables)],
        ["restaurants"] = [typeof(RestaurantTables)],
        ["windows"] = [typeof(ConflictTables)],
        ["worlds"] = [typeof(WorldTables)],
    };

    /// <summary>
    /// The scan of the assembly runs on first use and is then kept. The row class stands for its
    /// table, and IsSubclassOf leaves TableBase itself out.
    /// </summary>
    private static readonly Lazy<IReadOnlyList<Column>> HomeTables = new(static () =>
        [.. typeof(TableBase).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(TableBase))).Select(static row => new Column(TableManager.NameOf(row), row, []))]);

    /// <summary>
    /// Folder names are matched by exact case. Classes of one folder are joined in their listed
    /// order, and these names alone are put in lower case here; "gallery" gives the tables of
    /// AlbumSheets, then those of GalleryTables.
    /// </summary>
    public static IReadOnlyList<Column> In(string folder) => folder switch
    {
        Home => HomeTables.Value,
        Guests => [.. NPCConfigManager.AllNames.Select(static figure => new Column(figure, typeof(ActionConfig), []))],
        _ => [.. Folders.GetValueOrDefault(folder, []).SelectMany(Column.Of).Select(static table => table with { Name = table.Name.ToLowerInvariant() })],
    };
}

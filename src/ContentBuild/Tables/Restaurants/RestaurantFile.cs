/*
 * Turns one restaurant's sheets into its MapTables by running the builders in the order of what
 * they need: foods and places first, then the desk, the upgrades, and the levels, which take the
 * finished upgrades.
 */
using Quillo.Game.Data.Maps;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>Works out all tables of a restaurant from its sheet.</summary>
public static class RestaurantFile
{
    public static MapTables Build(RestaurantSheets sheets)
    {
        var larder = new Larder(sheets);
        var places = new Places(sheets);
        var desk = new Desk(sheets, larder, places);
        // Places.Find knows only devices that Places.Of has taken in, so the places must be filled
        // by now. ToList keeps the lazy rows from being worked out again for each use.
        var upgrades = UpgradeList.Of(sheets, larder, places).ToList();
        var book = new LevelBook(sheets, larder, upgrades);
        return new MapTables
        {
            CopyConfigs = book.Levels,
            TimelineConfigs = book.Timelines,
            FoodConfigs = larder.Foods,
            FormulaConfigs = larder.Recipes.All,
            CookRegionConfigs = desk.Cookers,
            PlateRegionConfigs = desk.Plates,
            FoodRegionConfigs = desk.Sources,
            UnlockRegionConfigs = places.Openings,
            UpgradeConfigs = upgrades,
            DecorationConfigs = DecorationList.Of(sheets, larder, places),
        };
    }
}

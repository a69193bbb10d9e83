/*
 * Plans one job for each built file or source sheet, and does the writing when a job runs. Plan
 * only looks up which sheets exist; the lambdas it hands to the jobs read them, turn them into
 * tables and write these through TableJson. FindSheets goes the other way, from a built file to
 * its sheets, so a new folder or output path has to be made known to both.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Tables.Restaurants;
using Quillo.ContentBuild.Tables.Sheets;
using Quillo.Game.Activities.Endless;
using Quillo.Game.Activities.NoDieChallenge;
using Quillo.Game.Ads.RewardAd;
using Quillo.Game.Data;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Level.Windows.Bundle;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Offers.Energy;
using Quillo.Game.UI.Windows;

namespace Quillo.ContentBuild.Tables;

/// <summary>Builds the data tables from the sheets in "tables".</summary>
public sealed class TableStep : IBuildStep
{
    private const string Sheets = "*.sheet";
    /// <summary>
    /// Shared by Plan and FindSheets, which must agree on the exact path.
    /// </summary>
    private const string GroupLevels = "Configs/Cooking/CommonConfig/dynamiclevel.json";

    /// <summary>Folders whose tables go into one file together.</summary>
    private static readonly (string Folder, string File)[] TableSets =
    [
        ("game", "Configs/Cooking/CommonConfig/game.json"),
        ("ads", RewardAdConfigManager.Path + ".json"),
        ("bundles", MoreguestBundleConfigManager.Path + ".json"),
        ("energy", BuyEnergyBundleConfigManager.Path + ".json"),
        ("offers", CFConfigManager.Path + ".json"),
        ("worlds", "Configs/Cooking/WorldConfig/world.json"),
        ("guests", "Configs/Cooking/NPCConfig/npc.json"),
        ("guides", "Configs/Cooking/GuideConfig/gameguide.json"),
        ("windows", ConflictDialogManager.Path + ".json"),
        ("albums", GalleryConfigManager.ActivityPath + ".json"),
    ];

    /// <summary>
    /// An iterator: even the folders are searched only when the jobs are enumerated.
    /// </summary>
    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var root = Path.Combine(folders.Source, "tables");
        var restaurants = Find(root, "restaurants");
        foreach (var (folder, file) in TableSets)
        {
            var sheets = Find(root, folder);
            // Only the game tables draw on the restaurants, for the rounds and the achievements.
            // These sheets are therefore listed as sources of that job too.
            var rounds = folder == "game" ? restaurants : [];
            yield return new BuildJob(file, [.. sheets, .. rounds], output => WriteSet(output, file, sheets, rounds, new PlayableRows(folder, output)));
        }

        var groups = Find(root, "difficulty");
        // The group levels are changed copies of the usual ones, so the restaurants count as
        // sources here as well.
        yield return new BuildJob(GroupLevels, [.. groups, .. restaurants], output => TableJson.Write(output.Create(GroupLevels), SpecialLevels.Build(groups, restaurants, new PlayableRows("difficulty", output))));
        var album = Find(root, "gallery");
        yield return new BuildJob(GalleryConfigManager.Path + ".json", album, output => WriteAlbum(output, album));
        foreach (var sheet in Find(root, "home"))
            yield return new BuildJob("configs/home/" + Path.GetFileNameWithoutExtension(sheet), [sheet], output => WriteHome(output, sheet));
        // The job is named after the sheet, not after its output, because the output path depends
        // on the map number, which is known only once the sheet has been read.
        foreach (var sheet in restaurants)
            yield return new BuildJob("Restaurant " + Path.GetFileNameWithoutExtension(sheet), [sheet], output => WriteRestaurant(output, sheet));
    }

    /// <summary>The files in which people write what a built file holds; none when that has another source.</summary>
    /// <param name="folders">Where they lie.</param>
    /// <param name="file">From the output folder on.</param>
    public static IReadOnlyList<string> FindSheets(ContentFolders folders, string file)
    {
        var root = Path.Combine(folders.Source, "tables");
        // The paths are compared exactly, with forward slashes. The path of a restaurant holds its
        // map number but not the name of its sheet, so
        // "Configs/Cooking/Map3Config/mapconfigs.json" leads to the sheets of all restaurants. An
        // unknown file gets the default tuple, whose folder is null.
        var folder = file == GalleryConfigManager.Path + ".json" ? "gallery"
            : file == GroupLevels ? "difficulty"
            : file.StartsWith("configs/home/", StringComparison.Ordinal) ? "home"
            : file.EndsWith("mapconfigs.json", StringComparison.Ordinal) ? "restaurants"
            : TableSets.FirstOrDefault(set => set.File == file).Folder;
        return folder is null ? [] : Find(root, folder);
    }

    private static string[] Find(string root, string folder)
    {
        var path = Path.Combine(root, folder);
        // The file system promises no order, so sorting by ordinal keeps the order of the tables
        // the same on each machine. A missing folder counts as an empty one.
        return Directory.Exists(path) ? [.. Directory.GetFiles(path, Sheets).Order(StringComparer.Ordinal)] : [];
    }

    /// <summary>
    /// Gathers the tables of all sheets of a folder in one object, and creates the file only after
    /// that, so an error in a sheet comes up before there is any output.
    /// </summary>
    private static void WriteSet(JobOutput output, string file, string[] sheets, string[] restaurants, PlayableRows rows)
    {
        var tables = new JsonObject();
        var kitchens = restaurants.Select(static sheet => new RestaurantSheets(sheet)).ToList();
        foreach (var sheet in sheets.SelectMany(SheetFile.Read))
        {
            // A heading such as "[A, B]" gives the same rows to both tables. They are made anew
            // for each name because a JSON node can have only one parent.
            foreach (var name in sheet.Name.Split(", "))
                rows.AddTo(tables, sheet, name, rows.NameOf(name) == ConfigConst.C_AchievementTableName ? new AwardDishes(kitchens).ToRows(sheet) : SheetJson.ToRows(sheet));
        }

        // Rounds are worked out from the levels rather than written in a sheet. For the other
        // folders the list of kitchens is empty, and they get no such table.
        if (kitchens.Count > 0)
            tables.Add(ConfigConst.C_RoundTableName, TableJson.ToNode(RoundList.Of(kitchens)));
        TableJson.Write(output.Create(file), tables);
    }

    private static void WriteAlbum(JobOutput output, string[] sheets) =>
        TableJson.Write(output.Create(GalleryConfigManager.Path + ".json"), AlbumTables.Build(sheets, new PlayableRows("gallery", output)));

    /// <summary>The tables of the home have a file each.</summary>
    private static void WriteHome(JobOutput output, string file)
    {
        var rows = new PlayableRows("home", output);
        var tables = new JsonObject();
        foreach (var sheet in SheetFile.Read(file))
            rows.AddTo(tables, sheet, sheet.Name, SheetJson.ToRows(sheet));
        // The file names come from the tables and not from the sheet, so one sheet with three
        // tables makes three files.
        foreach (var (name, table) in tables)
            TableJson.Write(output.Create($"configs/home/{name}.json"), table);
    }

    /// <summary>
    /// Writes the restaurant's own tables, then those of the evening and the trail if its sheet has
    /// them. The trail comes after the build because it takes the finished upgrades from it.
    /// </summary>
    private static void WriteRestaurant(JobOutput output, string file)
    {
        var sheets = new RestaurantSheets(file);
        // Map 3 gives "Configs/Cooking/Map3Config/mapconfigs.json"; FindSheets recognises the file
        // by this ending.
        var path = string.Create(CultureInfo.InvariantCulture, $"Configs/Cooking/Map{sheets.Map}Config/mapconfigs.json");
        var restaurant = RestaurantFile.Build(sheets);
        TableJson.Write(output.Create(path), restaurant);
        // This path and that of the trail do not depend on the map, so no two restaurants may have
        // an "evening" table, or a "trail" table, at the same time.
        if (sheets.RowsIfAny("evening") is { Count: > 0 } waves)
            TableJson.Write(output.Create(EveningWaves.Path + ".json"), EveningBook.Write(waves, new Larder(sheets)));
        if (sheets.RowsIfAny("trail") is { Count: > 0 } levels)
            TableJson.Write(output.Create(NoDieChallengeTables.LevelsPath + ".json"), TrailBook.Write(levels, sheets, restaurant));
    }
}

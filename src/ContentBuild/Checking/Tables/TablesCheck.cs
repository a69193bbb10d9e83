/*
 * Runs the rules for built tables one after another over a single TableFileReader. Each rule
 * either hands its faults to the reader or is given the reader to add them itself, and the list
 * that has gathered there is the result.
 */
using Quillo.ContentBuild.Checking.Names;
using Quillo.Game.Data;

namespace Quillo.ContentBuild.Checking.Tables;

/// <summary>Finds rows that the game could not live with, and ids that lead nowhere.</summary>
public sealed class TablesCheck : ICheck
{
    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        // Without source tables nothing is read, so that missing built ones are not reported
        // either.
        if (!Directory.Exists(Path.Combine(folders.Source, "tables")))
            return [];

        var reader = new TableFileReader(folders);
        var tables = new ContentTables(reader);
        reader.Add(ContentTables.GamePath, LevelLinks.CheckRounds(tables));
        foreach (var mapId in tables.Maps.Keys)
            reader.Add(ContentTables.MapPath(mapId), LevelLinks.CheckCells(tables, mapId));
        reader.Add(ContentTables.GamePath, LevelLinks.CheckKeyGuide(tables));
        reader.Add(ContentTables.WorldPath, LevelLinks.CheckWorlds(tables));
        RewardLinks.Check(reader, tables);
        RewardAdLinks.Check(reader);
        AwardLinks.Check(reader, tables);
        CardPictures.Check(reader, tables, new AtlasNames(folders));
        BundleLinks.Check(reader);
        HomeLinks.Check(reader, tables);
        // Only the faults matter here: the reader adds what the rule finds, and the returned table
        // is dropped.
        reader.Read("Configs/Cooking/NPCConfig/npc", TableSetJson.Default.DictionaryStringIReadOnlyListActionConfig, GuestRules.Check);
        OtherTables.Check(reader);
        return reader.Problems;
    }
}

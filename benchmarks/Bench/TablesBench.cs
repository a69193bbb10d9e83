/*
 * Compares two ways through the same content folder: the game's own managers, and a bare JSON
 * deserializer as the yardstick. FindFiles pairs each path with a class once, before the rounds,
 * so the search is in neither time. Each round then sets up a Stage and storage, times
 * ReadPlainly, times LoadGame, and keeps the quotient. The result is a middle value of the later
 * rounds, so a few disturbed rounds hardly move it.
 */
using System.Diagnostics;
using System.Text.Json;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Game;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Data.Rows.Story;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Bench;

/// <summary>
/// How long the game takes to load all tables and texts, over the time that the JSON library needs to read the same
/// files into plain classes.
/// </summary>
internal static class TablesBench
{
    private const int Rounds = 60;

    /// <summary>
    /// The serializer skips public fields unless told otherwise, and then the plain side would do
    /// less work for classes that keep their data in fields.
    /// </summary>
    private static readonly JsonSerializerOptions Plain = new() { IncludeFields = true };

    /// <summary>
    /// Lower is better: 30 ms for the game over 20 ms for the plain read gives 1.5. Of 60 quotients
    /// the first 20 are dropped, and the element at index 20 of the 40 sorted ones is their median.
    /// </summary>
    public static double Run()
    {
        var assets = new FolderAssets(Checkout.Content);
        var files = FindFiles(assets);
        var ratios = new List<double>();
        for (var i = 0; i < Rounds; i++)
        {
            using var stage = new Stage(new StageOptions { Assets = assets });
            new StorageSubSystem().Init();
            var plain = Time(() => ReadPlainly(assets, files));
            var game = Time(LoadGame);
            ratios.Add(game / plain);
        }

        // The first rounds also compile the code.
        return ratios.Skip(Rounds / 3).Order().ElementAt(Rounds / 3);
    }

    private static double Time(Action action)
    {
        // Collects what earlier work left behind before the clock starts, so that its garbage is
        // less likely to be charged to this action.
        GC.Collect();
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Asks for one text in each supported language, so whatever a language does at its first
    /// lookup falls within the measured time.
    /// </summary>
    private static void LoadGame()
    {
        Manager<GameConfigManager>.Instance.InitConfigs();
        Manager<WorldConfigManager>.Instance.InitConfigs();
        Manager<MapConfigManager>.Instance.InitConfigs();
        Manager<LocaleConfigManager>.Instance.LoadBakLocale();
        Manager<LocaleConfigManager>.Instance.InitConfigs();
        foreach (var code in LocalizationManager.SupportedLocale)
            Manager<LocalizationManager>.Instance.GetLocalizedString("&key.None", code);
        LoadRows();
    }

    /// <summary>
    /// The tables are listed by hand, while FindFiles finds row classes by reflection. A new row
    /// class with a file must be added here too, or only the plain side reads it and the quotient
    /// drops.
    /// </summary>
    private static void LoadRows()
    {
        var tables = Manager<TableManager>.Instance;
        tables.GetTable<TableChapter>();
        tables.GetTable<TableCooking_Room>();
        tables.GetTable<TableFs_Info>();
        tables.GetTable<TableFs_Pack>();
        tables.GetTable<TableGlobal_Config_Number>();
        tables.GetTable<TableGlobal_Config_String>();
        tables.GetTable<TableGlobal_Debug>();
        tables.GetTable<TableGlobal_Item>();
        tables.GetTable<TableGlobal_Popup>();
        tables.GetTable<TableGuide>();
        tables.GetTable<TablePad_Scale>();
        tables.GetTable<TablePopUiSort>();
        tables.GetTable<TableRoom>();
        tables.GetTable<TableRoom_Clean>();
        tables.GetTable<TableRoom_ItemType>();
        tables.GetTable<TableRoom_Node>();
        tables.GetTable<TableStory>();
        tables.GetTable<TableStory_Role>();
        tables.GetTable<TableTamsel_Story>();
        tables.GetTable<TableUser_Level>();
    }

    /// <summary>
    /// Reads each file whole and discards the parsed result. The length of the stream sizes the
    /// buffer, and ReadExactly throws if the stream ends sooner.
    /// </summary>
    private static void ReadPlainly(FolderAssets assets, List<(string Path, Type Type)> files)
    {
        foreach (var (path, type) in files)
        {
            using var stream = assets.Open(path)!;
            var text = new byte[stream.Length];
            stream.ReadExactly(text);
            JsonSerializer.Deserialize(text, type, Plain);
        }
    }

    /// <summary>
    /// A row class leads to its file by name: TableUser_Level becomes configs/home/user_level.json,
    /// read as a list of TableUser_Level. Row classes without such a file are left out.
    /// </summary>
    private static List<(string Path, Type Type)> FindFiles(FolderAssets assets)
    {
        var rowTypes = typeof(TableBase).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(TableBase)));
        return
        [
            ("Configs/Cooking/CommonConfig/game.json", typeof(GameTables)),
            ("Configs/Cooking/CommonConfig/dynamiclevel.json", typeof(DynamicLevelTables)),
            ("Configs/Cooking/WorldConfig/world.json", typeof(PlainWorlds)),
            .. assets.List("Configs/Cooking").Where(path => path.EndsWith("/mapconfigs.json", StringComparison.OrdinalIgnoreCase)).Select(path => (path, typeof(MapTables))),
            .. assets.List("Configs/Cooking/LocaleConfig").Where(path => Path.GetFileName(path).StartsWith("locale", StringComparison.OrdinalIgnoreCase)).Select(path => (path, typeof(List<LocaleItemConfig>))),
            .. assets.List("Export/Configs/LocaleConfig").Select(path => (path, typeof(List<LocaleItemConfig>))),
            .. rowTypes
                .Select(type => ($"configs/home/{type.Name.ToLowerInvariant().Replace("table", "")}.json", typeof(List<>).MakeGenericType(type)))
                .Where(file => assets.Contains(file.Item1)),
        ];
    }

    /// <summary>
    /// The property names must equal the keys in world.json, case included, because Plain matches
    /// case. A key without a matching property is skipped silently.
    /// </summary>
    private sealed class PlainWorlds
    {
        public List<WorldConfig>? worlds { get; set; }
        public List<WorldMapConfig>? world1 { get; set; }
    }
}

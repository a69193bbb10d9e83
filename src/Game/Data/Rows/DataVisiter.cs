/*
 * Answers lookups in the small configuration tables that TableManager hands over. Each getter
 * fills its field on first use, by id, by key, grouped by room or as the plain row list, and later
 * calls answer from that field. Where ids or keys repeat, the maps keep the first row. A missing
 * row gives null, a missing number 0 and a missing text the empty text. Nothing here clears a
 * field once it holds rows, so a table that changes later is not seen.
 */
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Data.Rows.Story;
using Quillo.Game.Systems;

namespace Quillo.Game.Data.Rows;

/// <summary>The small tables by id, name or key. Each is read when it is first asked for, and kept.</summary>
public sealed class DataVisiter : GlobalSystem<DataVisiter>
{
    private readonly TableManager _tables = Manager<TableManager>.Instance;
    private readonly EngineLog _log = Stage.Current.Log;

    /// <summary>
    /// Null means not read yet. The getters pass these fields by reference to the helpers below, or
    /// fill them with ??=, so each table has one shared copy.
    /// </summary>
    private Dictionary<int, TableStory>? _dialogCfg;
    private Dictionary<int, TableStory_Role>? _tableRole;
    private Dictionary<int, TableGuide>? _tableGuide;
    private Dictionary<int, TableRoom>? _roomCfg;
    private Dictionary<int, TableRoom_Clean>? _roomCleanCfg;
    private Dictionary<int, TableRoom_ItemType>? _itemTypeCfg;
    private Dictionary<uint, TableUser_Level>? _userLevelCfg;
    private Dictionary<int, List<TableRoom_Node>>? _roomNodeCfg;
    private Dictionary<string, float>? _tableNumberConfigs;
    private Dictionary<string, string>? _tableStringConfigs;
    private IReadOnlyList<TableGlobal_Item>? _itemConfigs;
    private IReadOnlyList<TableCooking_Room>? _cookingRoomConfigs;
    private IReadOnlyList<TableTamsel_Story>? _tamselStoryConfigs;
    private IReadOnlyList<TablePad_Scale>? _padScaleConfigs;

    public TableStory? GetTableStory(int id) => ById(ref _dialogCfg).GetValueOrDefault(id);

    public TableStory_Role? GetTableRole(int id) => ById(ref _tableRole).GetValueOrDefault(id);

    /// <summary>
    /// Shares its map with the overload that searches by trigger, so whichever is called first
    /// reads the table for both.
    /// </summary>
    public TableGuide? GetTableGuide(int id) => ById(ref _tableGuide).GetValueOrDefault(id);

    public TableRoom? GetRoomCfg(int roomId) => ById(ref _roomCfg).GetValueOrDefault(roomId);

    public TableRoom_Clean? GetRoomCleanCfg(int roomId) => ById(ref _roomCleanCfg).GetValueOrDefault(roomId);

    public IReadOnlyDictionary<int, TableRoom_ItemType> GetAllTableItemType() => ById(ref _itemTypeCfg);

    public TableRoom_ItemType? GetTableItemType(int typeId) => ById(ref _itemTypeCfg).GetValueOrDefault(typeId);

    public IReadOnlyList<TableGlobal_Item> GetItemConfigs() => _itemConfigs ??= _tables.GetTable<TableGlobal_Item>();

    public IReadOnlyList<TableCooking_Room> GetCookingRoomConfigs() =>
        _cookingRoomConfigs ??= _tables.GetTable<TableCooking_Room>();

    /// <summary>A number that belongs to a key, or 0.</summary>
    public float GetGlobalNumberConfig(string key) =>
        ByKey<TableGlobal_Config_Number, float>(ref _tableNumberConfigs, row => row.key, row => row.value)
            .GetValueOrDefault(key);

    /// <summary>A text that belongs to a key, or the empty text.</summary>
    public string GetGlobalStringConfig(string key) =>
        ByKey<TableGlobal_Config_String, string>(ref _tableStringConfigs, row => row.key, row => row.value)
            .GetValueOrDefault(key, "");

    /// <summary>The first guide that a trigger sets off.</summary>
    public TableGuide? GetTableGuide(int triggerType, string? triggerParam) =>
        ById(ref _tableGuide).Values
            .FirstOrDefault(row => row.trigger_type == triggerType && row.trigger_param == (triggerParam ?? ""));

    /// <summary>The first story that a trigger sets off.</summary>
    public TableTamsel_Story? GetTableTamselStory(int triggerType, string? triggerParam) =>
        (_tamselStoryConfigs ??= _tables.GetTable<TableTamsel_Story>())
            .FirstOrDefault(row => row.trigger_type == triggerType && row.trigger_param == (triggerParam ?? ""));

    /// <summary>
    /// The scale of a window on tablet-shaped screens: the first row whose name ends the template's name, so a short
    /// name early in the table hides longer ones.
    /// </summary>
    public TablePad_Scale? GetTablePadScale(string templateName) =>
        (_padScaleConfigs ??= _tables.GetTable<TablePad_Scale>())
            .FirstOrDefault(row => templateName.EndsWith(row.Prefab_Name, StringComparison.Ordinal));

    /// <summary>
    /// Rows of one room keep their table order within its list. A room without nodes gives null,
    /// not an empty list, so callers must test for it.
    /// </summary>
    public IReadOnlyList<TableRoom_Node>? GetRoomNodeCfg(int roomId) =>
        (_roomNodeCfg ??= _tables.GetTable<TableRoom_Node>()
            .GroupBy(row => row.Nod_Room_ID)
            .ToDictionary(nodes => nodes.Key, nodes => nodes.ToList()))
        .GetValueOrDefault(roomId);

    /// <summary>The player levels, whose ids must run from 1 to the number of rows.</summary>
    public IReadOnlyDictionary<uint, TableUser_Level> GetUserLevelCfg() => _userLevelCfg ??= ReadUserLevels();

    /// <summary>
    /// Keeps only ids from 1 to the row count. With three rows of ids 1, 2 and 4, the last is above
    /// 3, so it is logged and left out, and the map holds 1 and 2.
    /// </summary>
    private Dictionary<uint, TableUser_Level> ReadUserLevels()
    {
        var rows = _tables.GetTable<TableUser_Level>();
        var levels = new Dictionary<uint, TableUser_Level>();
        foreach (var row in rows)
        {
            // Ids below 1 take this branch too, under the same message. The test comes before the
            // cast to uint, where a negative id would turn into a huge level.
            if (row.id < 1 || row.id > rows.Count)
                _log.Error($"TableUser_Level id wrong, level id({row.id}) is larger than table size({rows.Count})");
            else
                levels.TryAdd((uint)row.id, row);
        }
        return levels;
    }

    /// <summary>
    /// Takes the field by reference, so that the new map is stored in it and not just in a local
    /// variable.
    /// </summary>
    private Dictionary<int, T> ById<T>(ref Dictionary<int, T>? map)
        where T : TableBase
    {
        // An empty map counts as read here, so a table without rows is not asked for again.
        if (map is not null)
            return map;
        map = [];
        // TryAdd lets the first of two rows with the same id win, where Add would throw.
        foreach (var row in _tables.GetTable<T>())
            map.TryAdd(row.GetID(), row);
        return map;
    }

    /// <summary>
    /// Does for text keys what ById does for ids, but keeps just the chosen value of each row. The
    /// two functions pick the key and the value, so both global tables can share it.
    /// </summary>
    private Dictionary<string, TValue> ByKey<TRow, TValue>(
        ref Dictionary<string, TValue>? map, Func<TRow, string> key, Func<TRow, TValue> value)
        where TRow : TableBase
    {
        // Unlike in ById, an empty map counts as unread, so the table is asked for again at each
        // call until it yields a row.
        if (map is { Count: > 0 })
            return map;
        map = [];
        foreach (var row in _tables.GetTable<TRow>())
            map.TryAdd(key(row), value(row));
        return map;
    }
}

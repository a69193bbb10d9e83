using System.Text.Json.Serialization;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Difficulty;
using Quillo.Game.Data.Guests;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.MapEditor;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Remote;
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.Data;

/// <summary>
/// How the large table files are read: one object of named tables, whose rows find their members in any
/// letter case.
/// </summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(GameTables))]
[JsonSerializable(typeof(MapTables))]
[JsonSerializable(typeof(WorldTables))]
[JsonSerializable(typeof(ConflictTables))]
[JsonSerializable(typeof(DynamicLevelTables))]
[JsonSerializable(typeof(GameEditorConfigSet))]
[JsonSerializable(typeof(Dictionary<string, IReadOnlyList<ActionConfig>>))]
[JsonSerializable(typeof(IReadOnlyList<WorldConfig>))]
[JsonSerializable(typeof(IReadOnlyList<WorldMapConfig>))]
[JsonSerializable(typeof(List<LocaleItemConfig>))]
[JsonSerializable(typeof(Dictionary<string, Dictionary<string, TaichiAC25Config>>))]
[JsonSerializable(typeof(List<AddedI18nConfig>))]
public sealed partial class TableSetJson : JsonSerializerContext;

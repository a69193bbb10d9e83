using System.Text.Json.Serialization;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Data.Rows.Story;

namespace Quillo.Game.Data.Rows;

/// <summary>How the small tables are read: the members of a row must match its fields letter by letter.</summary>
[JsonSourceGenerationOptions(IncludeFields = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(List<TableChapter>))]
[JsonSerializable(typeof(List<TableCooking_Room>))]
[JsonSerializable(typeof(List<TableFs_Info>))]
[JsonSerializable(typeof(List<TableFs_Pack>))]
[JsonSerializable(typeof(List<TableGlobal_Ads>))]
[JsonSerializable(typeof(List<TableGlobal_Config_Number>))]
[JsonSerializable(typeof(List<TableGlobal_Config_String>))]
[JsonSerializable(typeof(List<TableGlobal_Debug>))]
[JsonSerializable(typeof(List<TableGlobal_Item>))]
[JsonSerializable(typeof(List<TableGlobal_Popup>))]
[JsonSerializable(typeof(List<TableGuide>))]
[JsonSerializable(typeof(List<TablePad_Scale>))]
[JsonSerializable(typeof(List<TablePopUiSort>))]
[JsonSerializable(typeof(List<TableRoom>))]
[JsonSerializable(typeof(List<TableRoom_Clean>))]
[JsonSerializable(typeof(List<TableRoom_ItemType>))]
[JsonSerializable(typeof(List<TableRoom_Node>))]
[JsonSerializable(typeof(List<TableStory>))]
[JsonSerializable(typeof(List<TableStory_Role>))]
[JsonSerializable(typeof(List<TableTamsel_Story>))]
[JsonSerializable(typeof(List<TableUser_Level>))]
[JsonSerializable(typeof(List<TableWheel>))]
[JsonSerializable(typeof(List<TableWheelProgress_Reward>))]
[JsonSerializable(typeof(List<TableWheel_Expend>))]
public sealed partial class TableRowJson : JsonSerializerContext;

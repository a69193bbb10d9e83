/*
 * Constant paths below one export folder: five name a JSON file with its ending, while the map
 * entry names a directory, so a caller must add a file name. Each begins with a slash, so
 * Path.Combine would drop a folder put before it.
 */
namespace Quillo.Game.Data;

/// <summary>Where the designers' project keeps the tables that it exports.</summary>
public static class PathConst
{
    public const string C_GameJson = "/Res/Configs/ExportConfig/game.json";
    public const string C_WorldJson = "/Res/Configs/ExportConfig/World/world.json";
    public const string C_NPCJson = "/Res/Configs/ExportConfig/NPC/npc.json";
    public const string C_MapJsonDir = "/Res/Configs/ExportConfig/Map";
    public const string C_ConflictJson = "/Res/Configs/ExportConfig/conflict.json";
    public const string C_GalleryJson = "/Res/Configs/ExportConfig/GalleryConfig/gallery.json";
}

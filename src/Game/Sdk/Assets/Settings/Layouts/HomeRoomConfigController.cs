using Quillo.Engine;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Assets.Settings.Layouts;

/// <summary>The bundles of the home's rooms: one for each folder inside a room's.</summary>
public sealed class HomeRoomConfigController : BundleLayout
{
    private const string Material = "dummymaterial.ab";

    public static HomeRoomConfigController Instance =>
        Stage.Current.Services.Get(static () => SettingsFile.Read(AssetJson.Default.HomeRoomConfigController));

    public override string VersionFileName { get; set; } = "pathfile/pathfile_scene.json";

    /// <summary>The rooms that make bundles.</summary>
    public IReadOnlyList<RoomFolderInfo> RoomFolderInfos { get; set; } = [];

    /// <summary>In each room's folder.</summary>
    public IReadOnlyList<string> RoomChildFolders { get; set; } = ["2DRes", "Item", "Room"];

    /// <summary>All rooms move in the same way.</summary>
    public bool UseCommonAnimator { get; set; }

    protected override string Folder => "HomeRoomRes/";

    /// <param name="room">The room's folder.</param>
    /// <param name="item">A folder in it; "Room" is shown with what "Item" holds.</param>
    /// <param name="isShipped">It ships with the program.</param>
    public BundleLayoutEntry Add(string room, string item, bool isShipped) => item.ToLowerInvariant() switch
    {
        "item" => Add($"{room}/{item}", $"{room}/{item}", isShipped, Material),
        "room" => Add($"{room}/{item}", $"{room}/{item}", isShipped, Material, $"{room}/item.ab".ToLowerInvariant()),
        _ => Add($"{room}/{item}", $"{room}/{item}", isShipped, dependencies: []),
    };
}

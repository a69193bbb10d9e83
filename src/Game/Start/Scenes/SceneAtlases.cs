using Quillo.Game.Activities;
using Quillo.Game.Data;

namespace Quillo.Game.Start.Scenes;

/// <summary>The pictures that a scene shows first or at any moment, so that it appears whole and never waits for them.</summary>
internal static class SceneAtlases
{
    private const string Common = "UICommon";
    private const string Icons = "UIIconAll";
    private const string Curtains = "CurtainAtlas";

    public static IReadOnlyList<string> Login { get; } = [Common, "LoginAtlas"];

    public static IReadOnlyList<string> Map { get; } = [Common, Curtains, "MapAtlas", "LoginAtlas", "LobbyAtlas", Icons];

    public static IReadOnlyList<string> OfHome(int roomId) =>
    [
        Common, Curtains, $"RoomRes/Prefabs/Room/Room{roomId}/Pictures", "RoomAtlas", "HomeAtlas", "LobbyAtlas", "UIIconHomeBrushAtlas", Icons,
        "UIDailyBonus", "UIDailyTask",
    ];

    /// <summary>Also what the window at the level's end shows.</summary>
    public static IReadOnlyList<string> OfLevel(int mapId) =>
    [
        Common, Curtains, $"Map{mapId}GameAtlas", "CharacterAtlas", Icons, $"Map{mapId}Atlas", "ResultAtlas", "UpgradeCommon", "FundAtlas", "UIStore",
    ];

    public static IReadOnlyList<string> OfEvent(EActivityType type) =>
        Manager<ActivityList>.Instance.Find(type) is { } activity ? [Common, Curtains, "EventAtlas", activity.GetResFolder() + "Atlas"] : [Common];
}

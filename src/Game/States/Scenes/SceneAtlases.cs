namespace Quillo.Game.States.Scenes;

/// <summary>The pictures that a scene shows first or at any moment, so that it appears whole and never waits for them.</summary>
internal static class SceneAtlases
{
    private const string Common = "UICommon";
    private const string Icons = "UIIconAll";
    private const string Curtains = "CurtainAtlas";
    private const string Guides = "GuideAtlas";

    public static IReadOnlyList<string> Login { get; } = [Common, "LoginAtlas"];

    public static IReadOnlyList<string> Map { get; } = [Common, Curtains, Guides, "MapAtlas", "LoginAtlas", "LobbyAtlas", Icons];

    public static IReadOnlyList<string> OfHome(int roomId) =>
    [
        Common, Curtains, Guides, $"RoomRes/Prefabs/Room/Room{roomId}/Pictures", "RoomAtlas", "HomeAtlas", "LobbyAtlas", "UIIconHomeBrushAtlas", Icons,
        "UIDailyBonus", "UIDailyTask",
    ];

    /// <summary>Also what the window at the level's end shows.</summary>
    public static IReadOnlyList<string> OfLevel(int mapId) =>
    [
        Common, Curtains, Guides, $"Map{mapId}GameAtlas", "CharacterAtlas", Icons, $"Map{mapId}Atlas", "ResultAtlas", "UpgradeCommon", "FundAtlas", "UIStore",
        "EventAtlas", "UIDailyTask", "LobbyAtlas",
    ];

    /// <param name="folder">Of the event; null for none.</param>
    public static IReadOnlyList<string> OfEvent(string? folder) => folder is null ? [Common] : [Common, Curtains, "EventAtlas", folder + "Atlas"];
}

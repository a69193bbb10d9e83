namespace Quillo.Game.Sdk.Assets;

/// <summary>The bundles of the home's rooms: one for each folder inside a room's.</summary>
public sealed class HomeRoomConfigController : BundleLayout
{
    private const string Material = "dummymaterial.ab";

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

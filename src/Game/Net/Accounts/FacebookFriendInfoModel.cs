namespace Quillo.Game.Net.Accounts;

/// <summary>A friend on the social network.</summary>
/// <param name="Id">By which the network and the game server know them.</param>
/// <param name="Name">As they call themselves.</param>
/// <param name="AvatarUrl">Where their picture is.</param>
public sealed record FacebookFriendInfoModel(string Id, string Name, string AvatarUrl)
{
    /// <summary>The picture's size in pixels.</summary>
    public int AvatarHeight { get; init; }

    public int AvatarWidth { get; init; }

    /// <summary>They have no picture of their own.</summary>
    public bool Is_sihouette { get; init; }

    internal static FacebookFriendInfoModel From(FacebookManager.FacebookFriendModel friend)
    {
        var picture = friend.Picture?.Data;
        return new FacebookFriendInfoModel(friend.Id ?? "", friend.Name ?? "", picture?.Url ?? "")
        {
            AvatarHeight = picture?.Height ?? 0,
            AvatarWidth = picture?.Width ?? 0,
            Is_sihouette = picture?.Is_sihouette == true,
        };
    }
}

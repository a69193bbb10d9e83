namespace Quillo.Game.Net.Accounts;

/// <summary>A friend on the social network.</summary>
/// <param name="Id">By which the network and the game server know them.</param>
/// <param name="Name">As they call themselves.</param>
/// <param name="AvatarUrl">Where their picture is.</param>
public sealed record FacebookFriendInfoModel(string Id, string Name, string AvatarUrl)
{
    internal static FacebookFriendInfoModel From(FacebookManager.FacebookFriendModel friend) =>
        new(friend.Id ?? "", friend.Name ?? "", friend.Picture?.Data?.Url ?? "");
}

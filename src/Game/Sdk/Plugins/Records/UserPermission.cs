namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>What the game may ask a social account for.</summary>
public enum UserPermission
{
    LoginToken = 1,
    BasicInfo = 2,
    Publish = 3,
    FriendList = 4,
}

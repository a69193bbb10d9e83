namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>Who sees what the game posts in a player's name.</summary>
public enum SocialPrivacy
{
    Everyone = 1,
    FriendOnly = 2,
    MeOnly = 3,
}

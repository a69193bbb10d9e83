/*
 * Labels a MessageBase with what it reports. None is zero, so a new message starts with it, and
 * Clear puts it back.
 */
namespace Quillo.Game.Sdk.Plugins.Records.Messages;

/// <summary>What a plug-in tells of.</summary>
public enum MessageType
{
    None = 0,
    LoginOver = 1,
    LogoutOver = 2,
    RefreshUserInfoOver = 3,
    ChangePermissionOver = 4,
    PayOver = 5,
    RestoreOver = 6,
    ConsumeOver = 7,
    GetUnfinishedOver = 8,
    GetProductListOver = 9,
    AdsLoaded = 10,
    AdsWatched = 11,
    AdsPlayFinished = 12,
    AdsAvailabilityChanged = 13,
    NetworkStatusChanged = 14,
}

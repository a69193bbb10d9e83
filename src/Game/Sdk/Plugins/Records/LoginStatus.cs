/*
 * Tells how a player is signed in; an unset value reads NotLogin.
 */
namespace Quillo.Game.Sdk.Plugins.Records;

public enum LoginStatus
{
    NotLogin = 0,
    GuestLogin = 1,
    UserLogin = 2,
    Unknown = 3,
}

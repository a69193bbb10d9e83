namespace Quillo.Game.Sdk.Plugins;

public enum LoginStatus
{
    NotLogin = 0,
    GuestLogin = 1,
    UserLogin = 2,
    Unknown = 3,
}

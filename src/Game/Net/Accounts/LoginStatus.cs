namespace Quillo.Game.Net.Accounts;

public enum LoginStatus
{
    LOGOUT = 0,

    /// <summary>A login is on its way.</summary>
    LOGIN_LOCKING = 1,

    LOGIN = 2,

    /// <summary>The login goes on by itself in a moment.</summary>
    TOKEN_EXPIRED = 3,
}

/*
 * Keeps the token, the refresh token and the expiry in memory and in local storage, so that a new
 * instance goes on with what the last one kept. Reads are answered from memory; Keep and the two
 * Forget methods change both places.
 */
using System.Globalization;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Net.Accounts;

/// <summary>What proves to the game server who plays. It outlives the program, readable for this installation only.</summary>
internal sealed class LoginTokens
{
    private const string TokenKey = "token";
    private const string RefreshTokenKey = "refreshToken";
    private const string ExpiryKey = "tokenExpire";

    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;

    public LoginTokens()
    {
        Token = Utils.ReadFromLocal(TokenKey);
        RefreshToken = Utils.ReadFromLocal(RefreshTokenKey);
        // A missing or unreadable expiry becomes the largest number, the same as after
        // ForgetToken: "12x" gives ulong.MaxValue, while "1500" gives 1500.
        Expiry = ulong.TryParse(_preferences.GetString(ExpiryKey), CultureInfo.InvariantCulture, out var expiry) ? expiry : ulong.MaxValue;
    }

    public string Token { get; private set; }

    /// <summary>Gets a new token when the first one has expired.</summary>
    public string RefreshToken { get; private set; }

    /// <summary>Milliseconds since 1970.</summary>
    public ulong Expiry { get; private set; }

    public void Keep(string token, string refreshToken, ulong expiry)
    {
        (Token, RefreshToken, Expiry) = (token, refreshToken, expiry);
        Utils.SaveToLocal(TokenKey, token);
        Utils.SaveToLocal(RefreshTokenKey, refreshToken);
        _preferences.SetString(ExpiryKey, expiry.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// The refresh token stays, so that a new token can still be got with it.
    /// </summary>
    public void ForgetToken()
    {
        (Token, Expiry) = ("", ulong.MaxValue);
        _preferences.DeleteKey(TokenKey);
        _preferences.DeleteKey(ExpiryKey);
    }

    public void ForgetRefreshToken()
    {
        RefreshToken = "";
        _preferences.DeleteKey(RefreshTokenKey);
    }
}

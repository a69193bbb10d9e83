namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>Who has signed in with a social account.</summary>
public sealed class UserInfo
{
    public string UserId { get; set; } = "";

    public string UserName { get; set; } = "";

    /// <summary>Opens the account to whoever has it: it never reaches a log or a record.</summary>
    public string UserToken { get; set; } = "";

    public string Email { get; set; } = "";

    public LoginStatus Status { get; set; }

    public IReadOnlyList<UserPermission> UserPermissions { get; set; } = [];

    public string AppleIdentityToken { get; set; } = "";

    public string AppleAuthorizationCode { get; set; } = "";
}

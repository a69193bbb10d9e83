using System.Globalization;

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

    /// <summary>Reads a player from the fields of a text, as far as they go; null without any.</summary>
    /// <exception cref="FormatException">The status is no number.</exception>
    public static UserInfo? Decode(IReadOnlyList<string>? fields, int startIndex)
    {
        if (fields is null or [])
            return null;
        return new UserInfo
        {
            UserId = Field(0) ?? "",
            UserName = Field(1) ?? "",
            UserToken = Field(2) ?? "",
            Email = Field(3) ?? "",
            Status = Field(4) is { } status ? (LoginStatus)int.Parse(status, CultureInfo.InvariantCulture) : LoginStatus.NotLogin,
            UserPermissions = Field(5) is { Length: > 0 } permissions ? DecodePermissions(permissions) : [],
        };

        string? Field(int index) => fields.ElementAtOrDefault(startIndex + index);
    }

    private static List<UserPermission> DecodePermissions(string text)
    {
        var permissions = new List<UserPermission>();
        foreach (var piece in text.Split(','))
        {
            if (int.TryParse(piece, CultureInfo.InvariantCulture, out var permission))
                permissions.Add((UserPermission)permission);
            else
                SDK.FormatError("UserInfo.Create ----> {0} is not a valid permission number", piece);
        }

        return permissions;
    }
}

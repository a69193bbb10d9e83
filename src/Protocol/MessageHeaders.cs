namespace Quillo.Protocol;

/// <summary>What travels beside the body of a message.</summary>
public static class MessageHeaders
{
    public const string Type = "x-type";
    public const string Method = "x-method";
    public const string AcceptGzip = "x-accept-gzip";
    public const string Platform = "x-platform";
    public const string ClientVersionName = "x-client-version-name";
    public const string ClientVersionCode = "x-client-version-code";
    public const string DeviceId = "x-device-id";
    public const string UserGroup = "x-user-group";

    /// <summary>The player's login.</summary>
    public const string Token = "x-token";

    /// <summary>The body is compressed; there in both directions.</summary>
    public const string Gzip = "x-gzip";

    /// <summary>An <see cref="ErrorCode"/> as a number. An answer without it is an error.</summary>
    public const string ErrorCode = "x-errno";

    public const string ErrorMessage = "x-errmsg";

    /// <summary>Milliseconds since 1970.</summary>
    public const string ServerTime = "x-server-time";
}

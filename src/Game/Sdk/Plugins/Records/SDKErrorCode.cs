namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>How a call to an outside service has ended.</summary>
public enum SDKErrorCode
{
    Success = 0,
    HasInProgress = 1,
    NetworkError = 2,
    UserCanceled = 3,
    ParameterError = 4,
    Unknown = 5,
    PluginMalformed = 6,
    NotSupported = 7,
    ChannelError = 8,
    NotInitialize = 9,
    NotLogin = 10,
    TokenExpired = 11,
    TargetNotFound = 12,
    Delayed = 13,
    NotReady = 14,
    AppleCredentialsRevoked = 15,
}

using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Sdk.Core;

/// <summary>
/// The settings of a build: its servers, its web pages and what it asks a social account for. The program puts them in
/// place before the game starts. Secrets are none of them; each installation makes its own.
/// </summary>
public sealed class ConfigurationController
{
    public static ConfigurationController Instance => Manager<ConfigurationController>.Instance;

    public VersionStatus Version { get; init; } = VersionStatus.DEBUG;

    public ServerSettings Release { get; init; } = new();

    public ServerSettings Beta { get; init; } = new();

    public string APIServerURL => Server.APIServerURL;

    public int APIServerTimeout => Server.APIServerTimeout;

    /// <summary>The resource server, with a slash at the end; empty without one.</summary>
    public string ResServerURL => Manager<AssetPlaces>.Instance.ServerAddress ?? "";

    /// <summary>What the game and the game server encipher their messages with.</summary>
    public string APIServerSecret => Manager<InstallationSecrets>.Instance.TextFor("game server");

    /// <summary>The server may push messages through a channel that stays open.</summary>
    public bool SocketIOEnabled { get; init; }

    public bool UserPermissionLoginToken { get; init; } = true;

    public bool UserPermissionBasicInfo { get; init; } = true;

    public bool UserPermissionPublish { get; init; }

    public bool UserPermissionFriendList { get; init; } = true;

    /// <summary>Where players get a new version.</summary>
    public string UpdateURL { get; init; } = "";

    public string PrivacyPolicyURL { get; init; } = "";

    public string TermsOfServiceURL { get; init; } = "";

    private ServerSettings Server => Version == VersionStatus.RELEASE ? Release : Beta;
}

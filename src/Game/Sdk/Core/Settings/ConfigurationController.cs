using Quillo.Engine;
using Quillo.Game.Sdk.Assets;

namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>
/// The settings of a build: its servers, its web pages, the keys of what ships enciphered, and what it asks a social
/// account for. Secrets of the player are none of them; each installation makes its own.
/// </summary>
public sealed record ConfigurationController
{
    /// <summary>Of this game, read when they are first asked for.</summary>
    public static ConfigurationController Instance => Stage.Current.Services.Get(Load);

    public VersionStatus Version { get; set; } = VersionStatus.DEBUG;

    public ServerSettings Release { get; set; } = new();

    public ServerSettings Beta { get; set; } = new();

    /// <summary>The class that lists the game server's calls; empty for all that there are.</summary>
    public string APIConfigClassName { get; set; } = "";

    /// <summary>16 letters, which the build enciphers settings with.</summary>
    public string SettingsKey { get; set; } = "";

    /// <summary>16, 24 or 32 letters for <see cref="Ciphers.AESUtils"/>.</summary>
    public string AesKey { get; set; } = "";

    /// <summary>The server may push messages through a channel that stays open.</summary>
    public bool SocketIOEnabled { get; set; }

    public bool UserPermissionLoginToken { get; set; } = true;

    public bool UserPermissionBasicInfo { get; set; } = true;

    public bool UserPermissionPublish { get; set; }

    public bool UserPermissionFriendList { get; set; } = true;

    /// <summary>Where players get a new version.</summary>
    public string UpdateURL { get; set; } = "";

    public string PrivacyPolicyURL { get; set; } = "";

    public string TermsOfServiceURL { get; set; } = "";

    /// <summary>The game server, without a slash at the end; empty without one.</summary>
    public string APIServerURL => Server.APIServerURL is { Length: > 0 } address ? address : Access?.Address ?? "";

    /// <summary>Others play there, too. Only a server of this game's own uses the installation's secret.</summary>
    public bool IsServerShared => Server.APIServerURL is { Length: > 0 } || Access is { Secret.Length: > 0 };

    public int APIServerTimeout => Server.APIServerTimeout;

    public string ResServerURL => Server.ResServerURL is { Length: > 0 } address ? address : LocalServer;

    /// <summary>What the game and the game server encipher their messages with.</summary>
    public string APIServerSecret => Access is { Secret: { Length: > 0 } secret } ? secret : Manager<InstallationSecrets>.Instance.TextForServer();

    private static string LocalServer => Manager<AssetPlaces>.Instance.ServerAddress ?? "";

    private static ServerAccess? Access => Stage.Current.Services.Find<ServerAccess>();

    private ServerSettings Server => Version == VersionStatus.RELEASE ? Release : Beta;

    private static ConfigurationController Load()
    {
        var settings = SettingsFile.Read(SettingsJson.Default.ConfigurationController);
#if DEBUG
        // What developers try out never reaches the players' servers.
        settings = settings with { Version = VersionStatus.DEBUG };
#endif
        return settings;
    }
}

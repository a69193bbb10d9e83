using System.Text.Json.Serialization;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Assets.Manifest;

/// <summary>A published state of a library of bundles that several programs share.</summary>
public sealed record ResPublicLibraryCommit
{
    public string? CustomName { get; set; }

    [JsonPropertyName("Res_Server_URL_Release")]
    public string? ReleaseServer { get; set; }

    [JsonPropertyName("Res_Server_URL_Beta")]
    public string? BetaServer { get; set; }

    public string? Commit { get; set; }

    /// <summary>Below which the library's bundles are found.</summary>
    public string GetResServerURL(bool beta) => $"{Folder(beta)}/v10000_0_1";

    public string GetVersionFileUrl(bool beta) => $"{Folder(beta)}/Version.10000.txt";

    /// <summary>Builds that are no release always get theirs from the server for tests.</summary>
    private string Folder(bool beta)
    {
        var server = beta || ConfigurationController.Instance.Version != VersionStatus.RELEASE ? BetaServer : ReleaseServer;
        return $"{server}/{FilePathTools.TargetName}/{Commit}";
    }
}

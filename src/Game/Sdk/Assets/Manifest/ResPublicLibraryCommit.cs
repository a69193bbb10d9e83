using System.Text.Json.Serialization;

namespace Quillo.Game.Sdk.Assets;

/// <summary>A published state of a library of bundles that several programs share.</summary>
public sealed record ResPublicLibraryCommit
{
    public string? CustomName { get; init; }

    [JsonPropertyName("Res_Server_URL_Release")]
    public string? ReleaseServer { get; init; }

    [JsonPropertyName("Res_Server_URL_Beta")]
    public string? BetaServer { get; init; }

    public string? Commit { get; init; }

    /// <summary>Below which the library's bundles are found.</summary>
    public string GetResServerURL(bool beta) => $"{Folder(beta)}/v10000_0_1";

    public string GetVersionFileUrl(bool beta) => $"{Folder(beta)}/Version.10000.txt";

    private string Folder(bool beta) => $"{(beta ? BetaServer : ReleaseServer)}/{FilePathTools.TargetName}/{Commit}";
}

using Quillo.Engine;
using Quillo.Game.Sdk.Assets.Manifest;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Assets.Settings;

/// <summary>The libraries of bundles from which a build takes some. The manifest names them to the game.</summary>
public sealed class ResPublicLibraryController
{
    public static ResPublicLibraryController Instance =>
        Stage.Current.Services.Get(static () => SettingsFile.Read(AssetJson.Default.ResPublicLibraryController));

    public IReadOnlyList<ResPublicLibraryCommit> Commits { get; set; } = [];
}

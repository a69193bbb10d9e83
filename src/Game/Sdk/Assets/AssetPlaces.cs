namespace Quillo.Game.Sdk.Assets;

/// <summary>
/// Where the program keeps its files and finds those that came with it. Without a package the game reads all content
/// from the stage's own source.
/// </summary>
public sealed record AssetPlaces
{
    /// <summary>For what must outlive the program.</summary>
    public string DataFolder { get; init; } = Path.Combine(Path.GetTempPath(), "quillo");

    /// <summary>Holds the bundles that ship with the program; null when there are none.</summary>
    public string? PackageFolder { get; init; }

    /// <summary>The address of the server that runs with the program, with a slash at its end; null without one.</summary>
    public string? ServerAddress { get; init; }
}

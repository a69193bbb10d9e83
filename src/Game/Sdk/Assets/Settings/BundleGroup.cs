namespace Quillo.Game.Sdk.Assets;

/// <summary>A group of bundles as the settings know it.</summary>
public sealed record BundleGroup(string GroupName, IReadOnlyList<BundleState> Paths)
{
    /// <summary>The names, without ending, of the bundles that ship with the program.</summary>
    public IEnumerable<string> GetInInitialPacketPaths() =>
        Paths.Where(bundle => bundle.InInitialPacket).Select(bundle => bundle.Path.ToLowerInvariant());

    /// <param name="bundle">The name in lower case, with its ending.</param>
    public bool IsInInitialPacket(string bundle) =>
        bundle.EndsWith(".ab", StringComparison.Ordinal) && GetInInitialPacketPaths().Contains(bundle[..^3]);
}

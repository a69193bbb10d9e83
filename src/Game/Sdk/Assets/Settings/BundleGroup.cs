namespace Quillo.Game.Sdk.Assets.Settings;

/// <summary>A group of bundles as the settings know it. Some may come from outside, from a library that programs share.</summary>
public sealed record BundleGroup(string GroupName, IReadOnlyList<BundleState> Paths)
{
    /// <param name="inside">The game's own bundles, or those of libraries.</param>
    public IEnumerable<string> GetBundlePaths(bool inside = true) =>
        Paths.Where(bundle => bundle.FromOutside != inside).Select(static bundle => bundle.Path);

    /// <summary>The names, without ending, of the bundles that ship with the program.</summary>
    /// <param name="inside">The game's own bundles, or those of libraries.</param>
    public IEnumerable<string> GetInInitialPacketPaths(bool inside = true) =>
        Paths.Where(bundle => bundle.InInitialPacket && bundle.FromOutside != inside).Select(static bundle => bundle.Path.ToLowerInvariant());

    /// <param name="bundle">The name in lower case, with its ending.</param>
    public bool IsInInitialPacket(string bundle) =>
        Paths.FirstOrDefault(state => NameOf(state.Path) == bundle) is { InInitialPacket: true };

    public IEnumerable<BundleState> GetOutsideBundles() => Paths.Where(static bundle => bundle.FromOutside);

    public IEnumerable<BundleState> GetInInitialPacketOutsideBundles() => GetOutsideBundles().Where(static bundle => bundle.InInitialPacket);

    /// <param name="path">The name in the library, in lower case and with its ending.</param>
    public BundleState? GetBundleByPathOutside(string path) => Paths.FirstOrDefault(bundle => NameOf(bundle.PathOutside) == path);

    private static string? NameOf(string? folder) => folder?.ToLowerInvariant() + FilePathTools.BundleEnding;
}

namespace Quillo.ContentBuild.Bundles;

/// <summary>One folder of the built content that becomes a bundle.</summary>
/// <param name="Folder">Its path in the built content.</param>
/// <param name="Files">Full paths.</param>
/// <param name="Group">The group it belongs to.</param>
/// <param name="IsShipped">It comes with the program.</param>
public sealed record BundlePlan(string Folder, IReadOnlyList<string> Files, BundleRules.Group Group, bool IsShipped)
{
    public string Name => Folder.ToLowerInvariant() + ".ab";

    /// <summary>All bundles of the built content. A folder of which every file is built in needs none.</summary>
    public static IReadOnlyList<BundlePlan> All(string content, BundleRules rules) =>
    [
        .. BuiltFiles(content)
            .GroupBy(file => Path.GetDirectoryName(file)!.Replace('\\', '/'), StringComparer.OrdinalIgnoreCase)
            .Where(folder => !folder.All(rules.IsBuiltIn))
            .OrderBy(folder => folder.Key, StringComparer.Ordinal)
            .Select(folder => Make(folder.Key, [.. folder.Order(StringComparer.Ordinal).Select(file => Path.Combine(content, file))], rules)),
    ];

    private static BundlePlan Make(string folder, IReadOnlyList<string> files, BundleRules rules)
    {
        var plan = new BundlePlan(folder, files, rules.GroupOf(folder), rules.IsShipped(folder));
        return plan.IsShipped || !plan.Group.IsUpdatedWhole
            ? plan
            : throw new ContentException($"The folder '{folder}' does not ship, but belongs to '{plan.Group.Name}', which must be whole at each start.");
    }

    /// <summary>The paths of all built files in the built content.</summary>
    public static IEnumerable<string> BuiltFiles(string content) => Directory
        .EnumerateFiles(content, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(content, file).Replace('\\', '/'))
        .Where(file => !file.StartsWith('.'));
}

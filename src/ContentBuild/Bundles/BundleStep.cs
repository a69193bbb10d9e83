/*
 * Makes a job for each plan that writes the folder's files into one bundle, together with the
 * names of the atlas bundles it depends on. These are found by searching the folder's .xml files
 * for words before a slash and keeping those that name an atlas folder, in the same letter case.
 * Atlases are keyed by the last part of their folder, so two with the same last part make the
 * constructor throw.
 */
using System.Text.RegularExpressions;
using Quillo.ContentBuild.Building;
using Quillo.Engine.Content.Bundles;

namespace Quillo.ContentBuild.Bundles;

/// <summary>Packs each folder into a bundle.</summary>
public sealed partial class BundleStep(IReadOnlyList<BundlePlan> plans) : IBuildStep
{
    private const string AtlasEnding = ".atlas";

    /// <summary>The bundles of atlases, by the atlas's name.</summary>
    private readonly Dictionary<string, string> _atlases = plans
        .Where(plan => plan.Files.Any(file => file.EndsWith(AtlasEnding, StringComparison.Ordinal)))
        .ToDictionary(plan => Path.GetFileName(plan.Folder), plan => plan.Name);

    /// <summary>
    /// The atlas names belong to the settings because a new atlas can turn a word in an unchanged
    /// template into a dependency.
    /// </summary>
    public IEnumerable<BuildJob> Plan(ContentFolders folders) => plans.Select(plan =>
        new BuildJob(plan.Name, plan.Files, output => Pack(plan, output))
        {
            Settings = $"{BundleWriter.Format} {string.Join(' ', _atlases.Keys)}",
        });

    private void Pack(BundlePlan plan, JobOutput output)
    {
        using var target = output.Create(plan.Name);
        BundleWriter.Write(target, plan.Name, FindDependencies(plan), [.. plan.Files.Select(file => new FileInfo(file))]);
    }

    /// <summary>The atlases whose pictures a folder's templates show.</summary>
    private string[] FindDependencies(BundlePlan plan) =>
    [
        .. plan.Files
            .Where(file => file.EndsWith(".xml", StringComparison.Ordinal))
            .SelectMany(file => FirstParts().Matches(File.ReadAllText(file)).Select(match => match.Groups[1].Value))
            .Distinct()
            .Where(_atlases.ContainsKey)
            .Select(atlas => _atlases[atlas])
            .Where(bundle => bundle != plan.Name)
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>What stands before the slash in "Atlas/picture".</summary>
    [GeneratedRegex(@"\b(\w+)/")]
    private static partial Regex FirstParts();
}

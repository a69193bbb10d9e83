using System.Text.Json;

namespace Quillo.Server.Api.Calendar;

/// <summary>
/// The pictures of events, which do not come with the program. Games ask for them below the event's round, by a name
/// that tells path, version and checksum: "a_b_VERSION_MD5.ab" for "a/b.ab".
/// </summary>
/// <param name="folder">What the resource server gives out; null without one, when games have all files already.</param>
internal sealed class EventFiles(string? folder)
{
    private const string Platform = "android";
    private const int VersionLength = 8;

    private static readonly string[] Owners = ["activities", "bundles"];

    /// <summary>What an event needs, by its folder.</summary>
    public IEnumerable<string> Of(string name)
    {
        var bundle = $"spriteatlas/activities/{name.ToLowerInvariant()}atlas.ab";
        if (FindMd5(bundle) is { } md5)
            yield return $"{Path.ChangeExtension(bundle, null).Replace('/', '_')}_{md5[..VersionLength]}_{md5}.ab";
    }

    /// <summary>Where a file lies that was asked for below a round; any other name stays as it is.</summary>
    public static string Resolve(string name, string folder)
    {
        var versions = Path.Combine(folder, Platform);
        if (name.Split('/') is not [Platform, var owner, _, var file] || !Owners.Contains(owner) || !Directory.Exists(versions))
            return name;
        var bundle = string.Join('/', Path.GetFileNameWithoutExtension(file).Split('_').SkipLast(2)) + ".ab";
        return Directory.EnumerateDirectories(versions)
            .OrderDescending(StringComparer.Ordinal)
            .Select(version => $"{Platform}/{Path.GetFileName(version)}/{bundle}")
            .FirstOrDefault(path => File.Exists(Path.Combine(folder, path)), name);
    }

    private string? FindMd5(string bundle)
    {
        var lists = folder is null ? [] : Directory.GetFiles(Path.Combine(folder, Platform), "Version.*.txt");
        if (lists.Length == 0)
            return null;
        using var list = JsonDocument.Parse(File.ReadAllBytes(lists.Max(StringComparer.Ordinal)!));
        foreach (var group in list.RootElement.GetProperty("ResGroups").EnumerateObject())
        {
            if (group.Value.GetProperty("AssetBundles").TryGetProperty(bundle, out var info))
                return info.GetProperty("Md5").GetString();
        }

        return null;
    }
}

/*
 * Asks the layers in the order they were given, so a file in an earlier layer hides one of the
 * same path in later layers.
 */
namespace Quillo.Engine.Content;

/// <summary>Several sources as one: the first that has a file gives it.</summary>
public sealed class LayeredAssets(params IReadOnlyList<IAssetSource> layers) : IAssetSource
{
    public bool Contains(string path) => layers.Any(layer => layer.Contains(path));

    public Stream? Open(string path)
    {
        foreach (var layer in layers)
        {
            if (layer.Open(path) is { } file)
                return file;
        }

        return null;
    }

    /// <summary>
    /// Sorts once more, since sorted lists put end to end are not sorted.
    /// </summary>
    public IEnumerable<string> List(string folder) => layers
        .SelectMany(layer => layer.List(folder))
        .Distinct(StringComparer.OrdinalIgnoreCase)
        .Order(StringComparer.OrdinalIgnoreCase);
}

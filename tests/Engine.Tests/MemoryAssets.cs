/*
 * Keeps files in a dictionary by path, ignoring case, so that a test can add or replace content at
 * any time, and a later Open sees it.
 */
using System.Text;
using Quillo.Engine.Content;

namespace Quillo.Engine.Tests;

/// <summary>Content that a test writes down in place.</summary>
public sealed class MemoryAssets : IAssetSource
{
    private readonly Dictionary<string, byte[]> _files = new(StringComparer.OrdinalIgnoreCase);

    public string this[string path]
    {
        set => _files[path] = Encoding.UTF8.GetBytes(value);
    }

    public void Add(string path, byte[] content) => _files[path] = content;

    public bool Contains(string path) => _files.ContainsKey(path);

    public Stream? Open(string path) => _files.TryGetValue(path, out var file) ? new MemoryStream(file) : null;

    /// <summary>
    /// The added slash keeps "UIX/a" out of the folder "UI".
    /// </summary>
    public IEnumerable<string> List(string folder) =>
        _files.Keys.Where(path => path.StartsWith(folder + "/", StringComparison.OrdinalIgnoreCase)).Order();
}

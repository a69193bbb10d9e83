using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace Quillo.ContentBuild.Building;

/// <summary>Short texts that change when what they stand for changes.</summary>
public static class Fingerprint
{
    private static readonly Dictionary<string, string> Sources = typeof(Fingerprint).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>()
        .ToDictionary(source => source.Key.Replace('\\', '/'), source => source.Value ?? "");

    public static string OfText(string text) => Hex(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    public static string OfFile(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read, bufferSize: 0);
        return Hex(SHA256.HashData(file));
    }

    /// <summary>Stands for this program's own code in some files, named by how their paths begin.</summary>
    public static string OfCode(params string[] beginnings) => OfText(string.Concat(Sources
        .Where(source => beginnings.Any(beginning => source.Key.StartsWith(beginning, StringComparison.Ordinal)))
        .OrderBy(source => source.Key, StringComparer.Ordinal)
        .Select(source => source.Key + source.Value)));

    private static string Hex(byte[] hash) => Convert.ToHexStringLower(hash, 0, 16);
}

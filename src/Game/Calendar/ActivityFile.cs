using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Versions;

namespace Quillo.Game.Calendar;

/// <summary>
/// A file that an event needs, from its name on the server: "a_b_2_0123abcd.ab" is version 2 of "a/b.ab". A marker beside
/// the downloaded file says that this version is here.
/// </summary>
/// <param name="FullName">As the server calls it.</param>
/// <param name="Bundle">What it becomes here.</param>
/// <param name="Marker">Its marker in the bundle folder.</param>
internal sealed record ActivityFile(string FullName, string Bundle, string Marker)
{
    private static FilePathTools Paths => Manager<FilePathTools>.Instance;

    public bool IsHere => Paths.IsFileExists(Marker) && Manager<VersionManager>.Instance.IsHere(Bundle);

    /// <exception cref="FormatException">The name has no path, version or checksum.</exception>
    /// <exception cref="Engine.Content.UnsafePathException">It leads out of the bundle folder.</exception>
    public static ActivityFile Parse(string fullName)
    {
        var parts = fullName[..^Math.Min(FilePathTools.BundleEnding.Length, fullName.Length)].Split('_');
        if (parts.Length < 3)
            throw new FormatException($"'{fullName}' names no file with its version and checksum.");
        var bundle = string.Join('/', parts.SkipLast(2)) + FilePathTools.BundleEnding;
        var marker = $"{bundle}.{parts[^2]}";
        _ = Paths.GetBundleLoadPath(marker);
        return new ActivityFile(fullName, bundle, marker);
    }

    /// <summary>Remembers that this version has come.</summary>
    public void Mark()
    {
        var marker = Paths.GetBundleLoadPath(Marker);
        Directory.CreateDirectory(Path.GetDirectoryName(marker)!);
        File.WriteAllBytes(marker, []);
    }
}

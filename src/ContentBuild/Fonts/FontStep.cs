/*
 * Plans a single job that writes all fonts of the table, and does so only when the source has a
 * lock file for the packages. The job takes each font from its npm package and either copies it
 * or, if it is large, sends it through FontSubset with Typeable as the filter.
 */
using Quillo.ContentBuild.Building;
using Quillo.ContentBuild.Packages;

namespace Quillo.ContentBuild.Fonts;

/// <summary>Copies the fonts of the game's texts to Fonts/FAMILY-WEIGHT.ttf, the largest one without what nobody can type.</summary>
public sealed class FontStep : IBuildStep
{
    private const int LargeFont = 10_000_000;

    /// <summary>
    /// Name becomes the output file, Package lacks its npm scope, and File is the path inside the
    /// package.
    /// </summary>
    private static readonly (string Name, string Package, string File)[] Fonts =
    [
        ("Fredoka-500", "fredoka", "500Medium/Fredoka_500Medium.ttf"),
        ("Fredoka-600", "fredoka", "600SemiBold/Fredoka_600SemiBold.ttf"),
        ("Fredoka-700", "fredoka", "700Bold/Fredoka_700Bold.ttf"),
        ("Japanese-700", "m-plus-rounded-1c", "700Bold/MPLUSRounded1c_700Bold.ttf"),
        ("Korean-400", "jua", "400Regular/Jua_400Regular.ttf"),
        ("Chinese-700", "chiron-goround-tc", "700Bold/ChironGoRoundTC_700Bold.ttf"),
    ];

    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        var packages = new PackageFolder(folders);
        return File.Exists(packages.LockFile)
            ? [new BuildJob("Fonts", [packages.LockFile], output => Copy(packages, output))]
            : [];
    }

    private static void Copy(PackageFolder packages, JobOutput output)
    {
        foreach (var (name, package, file) in Fonts)
        {
            // The first Find fetches the packages if they are not there yet, so this may take a
            // while or throw.
            var source = packages.Find("@expo-google-fonts/" + package, file);
            if (!File.Exists(source))
            {
                // A missing file is reported, and the remaining fonts are still written.
                output.Report(new Problem($"The font package {package} has no file {file}.", packages.LockFile));
                continue;
            }

            using var font = File.OpenRead(source);
            using var target = output.Create($"Fonts/{name}.ttf");
            // Files from 10,000,000 bytes on are made smaller.
            if (font.Length < LargeFont)
                font.CopyTo(target);
            else
                target.Write(FontSubset.Make(font, Typeable.Contains));
        }
    }
}

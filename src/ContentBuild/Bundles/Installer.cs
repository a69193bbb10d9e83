using Quillo.ContentBuild.Packages;
using Quillo.Game.Sdk.Assets;

namespace Quillo.ContentBuild.Bundles;

/// <summary>
/// Puts beside a program what its players need: the package, of the server's files those that it lacks, and the licences under
/// which fonts, pictures and libraries may be passed on.
/// </summary>
public static class Installer
{
    private const string Licences = "LICENSES";

    public static void Run(ContentFolders folders, string program)
    {
        Copy(Path.Combine(folders.Root, Licences), Path.Combine(program, Licences), static _ => true);
        WriteNotices(folders, Directory.CreateDirectory(Path.Combine(program, Licences, "libraries")).FullName);
        var shipped = Copy(folders.Package, Path.Combine(program, "package"), static _ => true)
            .Select(file => Path.GetRelativePath(FilePathTools.TargetName, file))
            .ToHashSet();
        var bundles = Path.Combine(FilePathTools.TargetName, BundleRules.Read(folders).Version);
        Copy(folders.Server, Path.Combine(program, "server"), file => !shipped.Contains(Path.GetRelativePath(bundles, file)));
    }

    private static void WriteNotices(ContentFolders folders, string target)
    {
        foreach (var library in ProgramLibrary.FindAll(folders) ?? [])
            File.WriteAllText(Path.Combine(target, library.Name + ".txt"), library.FindNotice() ?? throw new ContentException($"The licence of {library.Name} is missing."));
    }

    /// <returns>The paths of the copies, from the folder on.</returns>
    private static List<string> Copy(string source, string target, Func<string, bool> isWanted)
    {
        if (Directory.Exists(target))
            Directory.Delete(target, recursive: true);

        var files = Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(source, file))
            .Where(file => !Path.GetFileName(file).StartsWith('.') && isWanted(file))
            .ToList();
        foreach (var file in files)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(target, file))!);
            File.Copy(Path.Combine(source, file), Path.Combine(target, file));
        }

        return files;
    }
}

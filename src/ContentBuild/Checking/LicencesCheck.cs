/*
 * Looks for the licences of two groups: the packages in the content's package.json need a text in
 * LICENSES, and the libraries that go with the program need a notice that ProgramLibrary can find.
 * Run joins both results.
 */
using System.Text.Json;
using Quillo.ContentBuild.Packages;

namespace Quillo.ContentBuild.Checking;

/// <summary>Fonts, pictures and libraries may be passed on only together with their licences.</summary>
public sealed class LicencesCheck : ICheck
{
    public IEnumerable<Problem> Run(ContentFolders folders) => CheckContent(folders).Concat(CheckProgram(folders));

    private static IEnumerable<Problem> CheckContent(ContentFolders folders)
    {
        var list = Path.Combine(folders.Source, "package.json");
        // A missing file or a missing "dependencies" throws, which Checker turns into one problem.
        using var json = JsonDocument.Parse(File.ReadAllBytes(list));
        foreach (var package in json.RootElement.GetProperty("dependencies").EnumerateObject())
        {
            var licence = $"LICENSES/{package.Name.Split('/')[^1]}.txt";
            if (!File.Exists(Path.Combine(folders.Root, licence)))
                yield return new Problem($"The package {package.Name} is used, but its licence is not in {licence}.", list);
        }
    }

    private static IEnumerable<Problem> CheckProgram(ContentFolders folders)
    {
        // Null means that the libraries aren't known, which is a problem in itself; an empty list
        // gives none.
        if (ProgramLibrary.FindAll(folders) is not { } libraries)
            return [new Problem("Which libraries go with the program is known only when it was built.")];
        return libraries
            .Where(static library => library.FindNotice() is null)
            .Select(static library => new Problem(
                $"The library {library.Name} goes with the program, but neither brings its licence nor names one of those in src/ContentBuild/Packages/Licences."));
    }
}

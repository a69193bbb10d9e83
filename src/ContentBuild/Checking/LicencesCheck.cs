using System.Text.Json;

namespace Quillo.ContentBuild.Checking;

/// <summary>Fonts and pictures may be passed on only together with their licences.</summary>
public sealed class LicencesCheck : ICheck
{
    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        var list = Path.Combine(folders.Source, "package.json");
        using var json = JsonDocument.Parse(File.ReadAllBytes(list));
        foreach (var package in json.RootElement.GetProperty("dependencies").EnumerateObject())
        {
            var licence = $"LICENSES/{package.Name.Split('/')[^1]}.txt";
            if (!File.Exists(Path.Combine(folders.Root, licence)))
                yield return new Problem($"The package {package.Name} is used, but its licence is not in {licence}.", list);
        }
    }
}

/*
 * Copies the XML templates of three source folders into the output, with one build job for each
 * folder that exists. Plan only lists the files; Copy does the work when the job's callback runs.
 */
using Quillo.ContentBuild.Building;

namespace Quillo.ContentBuild.Templates;

/// <summary>Copies the templates to the paths by which the game opens them.</summary>
public sealed class TemplateStep : IBuildStep
{
    private static readonly (string Source, string Target)[] Folders = [("ui", "UI"), ("characters", "Character"), ("animations", "Animations")];

    public IEnumerable<BuildJob> Plan(ContentFolders folders)
    {
        foreach (var (source, target) in Folders)
        {
            var folder = Path.Combine(folders.Source, source);
            // GetFiles would throw for a folder that is not there.
            if (!Directory.Exists(folder))
                continue;
            var files = Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories);
            yield return new BuildJob("Templates in " + source, files, output => Copy(folder, files, target, output));
        }
    }

    private static void Copy(string folder, string[] files, string target, JobOutput output)
    {
        foreach (var file in files)
        {
            using var source = File.OpenRead(file);
            // Keeps the subfolders, with forward slashes on Windows too: ui/Cooking/a.xml becomes
            // UI/Cooking/a.xml.
            using var copy = output.Create($"{target}/{Path.GetRelativePath(folder, file).Replace('\\', '/')}");
            source.CopyTo(copy);
        }
    }
}

using Quillo.Engine.Content;
using Quillo.Engine.Templates;

namespace Quillo.ContentBuild.Templates;

/// <summary>
/// What the game's code knows of the windows: the names and behaviours of their objects. As long as these stay, a changed
/// window needs no new program.
/// </summary>
internal static class TemplateShapes
{
    public static string Fingerprint(ContentFolders folders)
    {
        var reader = new TemplateReader(new FolderAssets(folders.Output));
        var shapes = Directory.GetFiles(Path.Combine(folders.Output, "UI"), "*.xml", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(folders.Output, file).Replace('\\', '/'), null))
            .Order(StringComparer.Ordinal)
            .Select(path => $"{path}: {Describe(reader, path)}");
        return Building.Fingerprint.OfText(string.Join('\n', shapes));
    }

    /// <summary>The compiler tells of a mistake, too.</summary>
    private static string Describe(TemplateReader reader, string path)
    {
        try
        {
            return reader.Read(path) is { } template ? Describe(template.Root) : "";
        }
        catch (TemplateException mistake)
        {
            return mistake.Message;
        }
    }

    private static string Describe(TemplateNode node) =>
        $"{node.Name} {string.Join(' ', node.Behaviours.Select(static behaviour => behaviour.Name))} ({string.Concat(node.Children.Select(Describe))})";
}

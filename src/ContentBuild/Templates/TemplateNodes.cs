using Quillo.Engine.Templates;

namespace Quillo.ContentBuild.Templates;

/// <summary>Looks for nodes in a template as the game will do in the objects made from it.</summary>
internal static class TemplateNodes
{
    /// <summary>Null for a template that is missing, or has a mistake, which is the business of another check.</summary>
    public static TemplateNode? TryRead(this TemplateReader templates, string path)
    {
        try
        {
            return templates.Read(path)?.Root;
        }
        catch (TemplateException)
        {
            return null;
        }
    }

    public static TemplateNode? Find(this TemplateNode node, string path)
    {
        var at = node;
        foreach (var name in path.Split('/'))
            at = at?.Children.Find(child => child.Name == name);
        return at;
    }

    /// <summary>A sentence for each path that leads nowhere.</summary>
    public static IEnumerable<string> Without(this TemplateNode node, params string[] paths) =>
        paths.Where(path => node.Find(path) is null).Select(static path => $"there is no '{path}'");

    /// <summary>The looks of all upgrade levels, those while nothing burns among them.</summary>
    public static IEnumerable<TemplateNode> Looks(this TemplateNode device)
    {
        var roots = device.Children.Where(static child => child.Name is "Normal" or "Ultra").DefaultIfEmpty(device);
        return roots.SelectMany(static root => root.Children
            .Where(static child => child.Name is "Level0" or "Level1" or "Level2")
            .DefaultIfEmpty(root));
    }

    /// <summary>The names in a text with commas between them.</summary>
    public static string[] Names(this string text) =>
        text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}

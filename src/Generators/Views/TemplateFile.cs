namespace Quillo.Generators.Views;

/// <summary>A template as it lies on disk.</summary>
/// <param name="Path">Below the folder of all templates, without ending: "Cooking/Common/Notice".</param>
/// <param name="File">Where it lies.</param>
/// <param name="Text">Its XML.</param>
internal sealed record TemplateFile(string Path, string File, string Text)
{
    public string Name => Path.Substring(Path.LastIndexOf('/') + 1);
}

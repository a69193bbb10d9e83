using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>A tree of objects as it stands in a file, ready to be made any number of times.</summary>
public sealed class Template(string path, TemplateNode root)
{
    public string Path { get; } = path;

    public TemplateNode Root { get; } = root;

    /// <summary>Makes the objects; the top one is called like the template's file, with "(Clone)" behind it.</summary>
    public SceneObject Make(SceneObject? parent = null) =>
        Cloning.Make(Root, Path[(Path.LastIndexOf('/') + 1)..] + "(Clone)", parent);
}

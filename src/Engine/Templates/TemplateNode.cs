using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Templates;

/// <summary>One object of a template, with all kit pieces worked in.</summary>
public sealed class TemplateNode(string name, SourcePlace place)
{
    public string Name { get; set; } = name;

    public SourcePlace Place { get; } = place;

    public List<BehaviourType> Behaviours { get; } = [];

    /// <summary>Values of the object itself, such as its place.</summary>
    public List<TemplateValue> ObjectValues { get; } = [];

    /// <summary>Values of its behaviours.</summary>
    public List<TemplateValue> BehaviourValues { get; } = [];

    public List<TemplateNode> Children { get; } = [];

    /// <summary>Clips that move this object and those below it.</summary>
    public ClipSet? Clips { get; set; }
}

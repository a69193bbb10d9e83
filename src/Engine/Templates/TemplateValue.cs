namespace Quillo.Engine.Templates;

/// <summary>An attribute of a template. The target is the index of the behaviour that it sets, or -1.</summary>
public readonly record struct TemplateValue(int Target, string Name, string Text, SourcePlace Place);

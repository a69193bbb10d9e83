namespace Quillo.Engine.Templates;

/// <summary>A mistake in a template, with the file and line where it stands.</summary>
public sealed class TemplateException(SourcePlace place, string message)
    : Exception($"{place}: {message}")
{
    public SourcePlace Place { get; } = place;

    /// <summary>What is wrong, without the place.</summary>
    public string Reason { get; } = message;
}

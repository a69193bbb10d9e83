namespace Quillo.Engine.Templates;

/// <summary>A mistake in a template, with the file and line where it stands.</summary>
public sealed class TemplateException(string file, int line, string message)
    : Exception($"{file}:{line}: {message}")
{
    public string File { get; } = file;

    public int Line { get; } = line;
}

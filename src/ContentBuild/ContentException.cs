namespace Quillo.ContentBuild;

/// <summary>Content that cannot be used, told so that its author can mend it.</summary>
public sealed class ContentException(string reason, string? file = null, int line = 0) : Exception(reason)
{
    public Problem Problem { get; } = new(reason, file, line);
}

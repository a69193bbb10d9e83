namespace Quillo.Engine.Templates;

/// <summary>Where something is written in a template.</summary>
/// <param name="File">The file that holds it.</param>
/// <param name="Line">The line in it, from 1 on.</param>
/// <param name="User">Where the kit piece around it is used, when it is in one.</param>
public readonly record struct SourcePlace(string File, int Line, string? User = null)
{
    public override string ToString() => User is null ? $"{File}:{Line}" : $"{File}:{Line} (used in {User})";
}

/*
 * Hands a path and a text to Roslyn from memory, so that analyzer tests need no files on disk.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Quillo.ContentBuild.Tests.Code;

/// <summary>A template as the compiler gets it.</summary>
internal sealed class TextOfTemplate(string path, string text) : AdditionalText
{
    public override string Path => path;

    public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
}

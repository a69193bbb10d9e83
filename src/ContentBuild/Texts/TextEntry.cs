namespace Quillo.ContentBuild.Texts;

/// <summary>One text in all languages, and where it stands.</summary>
/// <param name="Languages">The text by language code.</param>
public sealed record TextEntry(string Key, IReadOnlyDictionary<string, string> Languages, string File, int Line);

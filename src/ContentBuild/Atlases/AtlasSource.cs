namespace Quillo.ContentBuild.Atlases;

/// <summary>The files of an atlas. Its drawings may lie in folders of their own, which the game never sees.</summary>
public sealed class AtlasSource
{
    public AtlasSource(string folder)
    {
        Drawings = Directory.GetFiles(folder, "*.svg", SearchOption.AllDirectories);
        Array.Sort(Drawings, StringComparer.Ordinal);
        var options = Path.Combine(folder, "atlas.json");
        OptionsFile = File.Exists(options) ? options : null;
    }

    public string[] Drawings { get; }

    public string? OptionsFile { get; }

    public IReadOnlyCollection<string> All => OptionsFile is null ? Drawings : [.. Drawings, OptionsFile];
}

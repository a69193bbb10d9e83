/*
 * Sets every text in every language on one label of a hidden stage and turns whatever the engine
 * logs meanwhile into problems. The log entry does not say which text caused it, so the loop keeps
 * the current one in a variable that the log handler reads.
 */
using Quillo.ContentBuild.Texts;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.ContentBuild.Checking.Texts;

/// <summary>Finds characters that no font has.</summary>
public sealed class GlyphsCheck : ICheck
{
    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        var folder = Path.Combine(folders.Source, "texts");
        if (!Directory.Exists(folder))
            return [];

        var problems = new List<Problem>();
        var entries = Directory.GetFiles(folder, "*.texts").Order(StringComparer.Ordinal).SelectMany(TextFile.Read).ToList();
        using var stage = new Stage(new StageOptions { Assets = new FolderAssets(folders.Output), Seed = 0 });
        TextEntry? shown = null;
        stage.Log.Written += entry => problems.Add(new Problem(entry.Text, shown?.File, shown?.Line ?? 0));
        var label = new SceneObject("check").Add<Label>();
        foreach (var language in TextFile.Languages)
        {
            stage.Fonts.Language = language;
            foreach (var entry in entries)
            {
                // Must be set before the label is touched, or a problem would name the line of the
                // text before.
                shown = entry;
                label.Text = entry.Languages.GetValueOrDefault(language, "");
                // The size is not used; it is read to make the engine measure the text.
                _ = label.PreferredSize;
            }
        }

        return problems;
    }
}

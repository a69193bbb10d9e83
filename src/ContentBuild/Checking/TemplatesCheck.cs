using System.Runtime.CompilerServices;
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Content;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Rows;

namespace Quillo.ContentBuild.Checking;

/// <summary>
/// Makes every template once, without showing it, and passes on what the engine finds wrong: unknown tags and values,
/// missing sprites, clips that move what is not there.
/// </summary>
public sealed class TemplatesCheck : ICheck
{
    public IEnumerable<Problem> Run(ContentFolders folders)
    {
        // Templates may name behaviours of the game, which are known once its assembly is loaded.
        RuntimeHelpers.RunModuleConstructor(typeof(TableBase).Module.ModuleHandle);

        var assets = new FolderAssets(folders.Output);
        using var stage = new Stage(new StageOptions { Assets = assets, Seed = 0 });
        var problems = new List<Problem>();
        stage.Log.Written += entry => problems.Add(new Problem(entry.Text));
        var hidden = new SceneObject("check", parent: null, active: false);
        foreach (var file in assets.List("UI").Concat(assets.List("Character")).Where(file => file.EndsWith(".xml", StringComparison.Ordinal)))
        {
            if (stage.Templates.Find(Path.ChangeExtension(file, null)) is { } template)
                Make(template.Path, stage, hidden);
        }

        return problems;
    }

    private static void Make(string path, Stage stage, SceneObject parent)
    {
        if (stage.Templates.Make(path, parent) is not { } made)
            return;
        var moving = new List<ClipHost>();
        made.CollectInTree(moving);
        foreach (var clips in moving)
            clips.Prepare();
        made.DestroyNow();
    }
}

using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Content.Bundles;
using Quillo.Engine.Objects;

namespace Quillo.Game.Sdk.Assets.Check;

/// <summary>Reads all that is in a bundle, and may make each template once.</summary>
/// <param name="stage">Where templates are made.</param>
/// <param name="report">Hears of all that fails.</param>
/// <param name="makesTemplates">All bundles are here: some templates show pictures of others.</param>
internal sealed class BundleTrial(Stage stage, AssetReport report, bool makesTemplates)
{
    public void Run(string name, string file)
    {
        try
        {
            using var bundle = Bundle.Open(file);
            foreach (var part in bundle.FileNames)
                Read(bundle, part);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException)
        {
            report.Fail($"can not load bundle file : {name}");
        }
    }

    private void Read(Bundle bundle, string part)
    {
        using var content = bundle.OpenFile(part)!;
        if (part.EndsWith(".atlas", StringComparison.Ordinal))
            AtlasFile.ReadPages(content);
        else
            content.CopyTo(Stream.Null);
        if (makesTemplates && part.EndsWith(".xml", StringComparison.Ordinal))
            Make($"{Path.ChangeExtension(bundle.Name, null)}/{Path.ChangeExtension(part, null)}", bundle.Name);
    }

    /// <summary>Whatever a template lacks, the engine says so in its log.</summary>
    private void Make(string template, string bundle)
    {
        var problems = stage.Log.Problems;
        var hidden = new SceneObject("trial", parent: null, active: false);
        if (stage.Templates.Find(template) is not null)
            stage.Templates.Make(template, hidden);
        if (stage.Log.Problems > problems)
            report.Fail($"{template} instance exist null component in bundle ：{bundle}");
        hidden.DestroyNow();
    }
}

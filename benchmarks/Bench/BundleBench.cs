/*
 * Compares windows from bundles with windows from plain files, and watches what opening them
 * leaves in memory. Both figures begin with Start, which sets up a headless game that reads the
 * packaged bundles. Open times one window in many fresh games beside a bare read of its template,
 * and Memory sends all windows that can be found through OpenAll again and again within one game.
 */
using System.Diagnostics;
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Hosting;
using Quillo.Engine.Objects;
using Quillo.Engine.Templates;
using Quillo.Game;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Bench;

/// <summary>What it costs that windows come out of bundles.</summary>
internal static class BundleBench
{
    /// <summary>
    /// Open drops the first 20 ratios, sorts the other 40 and takes the one at index 20, which is
    /// about their median.
    /// </summary>
    private const int Rounds = 60;
    private const string Window = "UI/Cooking/Common/Login";

    private static readonly string Package = Path.Combine(Checkout.Root, "artifacts", "package");

    /// <summary>Opening a window the first time in a game, over reading and parsing its files from a plain folder.</summary>
    public static double Open()
    {
        var folder = new FolderAssets(Checkout.Content);
        var resources = new FolderAssets(Path.Combine(Package, "resources"));
        var ratios = new List<double>();
        for (var i = 0; i < Rounds; i++)
        {
            // A new game for each round, so that Make meets the window for the first time in it.
            // Starting the game stays outside both timings.
            using var game = Start(resources);
            var plain = Time(() => new TemplateReader(folder).Read(Window));
            var bundled = Time(() => game.Stage.Templates.Make(Window));
            ratios.Add(bundled / plain);
        }

        // The first rounds also compile the code.
        return ratios.Skip(Rounds / 3).Order().ElementAt(Rounds / 3);
    }

    /// <summary>By how many megabytes memory grows while every window is opened and closed ten times.</summary>
    public static double Memory()
    {
        using var game = Start(new FolderAssets(Path.Combine(Package, "resources")));
        // Templates are asked for without their extension, so it is cut off before Find decides
        // which files count as windows.
        var windows = game.Stage.Assets.List("UI")
            .Where(file => file.EndsWith(".xml", StringComparison.Ordinal))
            .Select(file => Path.ChangeExtension(file, null))
            .Where(path => game.Stage.Templates.Find(path) is not null)
            .ToList();
        // One pass before the first reading, so that whatever is loaded once and then kept does
        // not count as growth.
        OpenAll(game, windows);
        var before = GC.GetTotalMemory(forceFullCollection: true);
        for (var i = 0; i < 10; i++)
            OpenAll(game, windows);
        // Both readings force a full collection, so garbage does not count. 5,000,000 bytes more
        // give 5.
        return (GC.GetTotalMemory(forceFullCollection: true) - before) / 1e6;
    }

    private static HeadlessHost Start(IAssetSource resources)
    {
        var game = new HeadlessHost(new StageOptions { Assets = resources, Seed = 1 });
        game.Stage.Services.Set(new AssetPlaces { PackageFolder = Package });
        new StorageSubSystem().Init();
        Manager<ResourcesManager>.Instance.UseBundles();
        game.Stage.Texts = Manager<LocalizationManager>.Instance;
        return game;
    }

    private static void OpenAll(HeadlessHost game, List<string> windows)
    {
        var root = new SceneObject("Root");
        root.Add<Engine.Drawing.CanvasRoot>();
        foreach (var window in windows)
        {
            var made = game.Stage.Templates.Make(window, root);
            game.Run(2);
            game.Stage.Drawing.Prepare();
            made?.Destroy();
            game.Step();
        }

        root.DestroyNow();
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

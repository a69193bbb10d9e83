using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Templates;

namespace Quillo.Game.Sdk.Assets;

/// <summary>
/// Makes the game read its content from bundles, and loads single assets by path. What the engine loads by itself,
/// such as the pictures of a template, takes the same way.
/// </summary>
public sealed class ResourcesManager : Behaviour, IUpdate
{
    private static readonly string[] TextSuffixes = [".txt", ".json", ".xml", ".bytes"];

    private readonly Dictionary<string, CacheObject> _objects = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Null while all content is read from the stage's own source.</summary>
    public BundleAssets? Bundles { get; private set; }

    /// <summary>For how many seconds a loaded asset is found again without a look at its bundle.</summary>
    public double ObjectCacheDuration { get; set; } = 120;

    /// <summary>From now on bundles come before the stage's own source. A game without a package has none.</summary>
    public void UseBundles()
    {
        if (Bundles is not null || Manager<AssetPlaces>.Instance.PackageFolder is null)
            return;
        Bundles = new BundleAssets(Manager<FilePathTools>.Instance, Stage.Assets.Source, Stage.Log);
        Stage.Assets.Source = Bundles;
        AssetConfigController.Instance.UseAssetBundle = true;
        Manager<DownloadManager>.Instance.FileChanged += OnNotify;
    }

    public void Update() => Bundles?.Update(Stage.Time.Now);

    /// <summary>
    /// Loads a text, a template or an atlas by its path without ending; null, with a line in the log, when there is
    /// none.
    /// </summary>
    public T? LoadResource<T>(string path, bool addToCache = true)
        where T : class
    {
        path = FilePathTools.NormalizePath(path);
        if (_objects.TryGetValue(path, out var cached) && cached.Asset is T known)
            return known;
        if (Bundles is not { AlwaysCache: true })
            TryClearCache();
        if (Load(typeof(T), path) is not T asset)
        {
            Stage.Log.Error("Asset not found at path:" + path);
            return null;
        }

        if (addToCache)
            _objects[path] = new CacheObject(asset, Stage.Time.Now);
        return asset;
    }

    public void RemoveCacheByPath(string path) => _objects.Remove(FilePathTools.NormalizePath(path));

    /// <summary>Forgets an asset and lets go of its bundle.</summary>
    public void ReleaseRes(string path)
    {
        path = FilePathTools.NormalizePath(path);
        if (_objects.Remove(path))
            Bundles?.Release(BundleAssets.BundleOf(path), force: false);
    }

    /// <summary>Gives back the memory of what nobody uses; for moments at which the player waits anyway.</summary>
    public void UnLoadAllCache()
    {
        Stage.Assets.ReleaseUnused();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
    }

    /// <summary>Forgets all that was loaded and closes all bundles.</summary>
    public void Clear()
    {
        _objects.Clear();
        Bundles?.Clear();
    }

    /// <summary>An atlas by its folder and name, such as "UICommon/UICommon"; null, with a line in the log, when there is none.</summary>
    public Atlas? LoadSpriteAtlas(string name)
    {
        if (Stage.Assets.FindAtlas(Path.GetFileName(name)) is { } atlas)
            return atlas;
        Stage.Log.Error("=====> 没有从现有的 atlas list 里找到图集:" + name);
        return null;
    }

    public Sprite? GetSprite(string atlasPath, string spriteName)
    {
        if (LoadSpriteAtlas(atlasPath) is { } atlas)
            return atlas.Find(spriteName);
        Stage.Log.Error($"sprite load error:{atlasPath}:{spriteName}");
        return null;
    }

    /// <summary>Forgets an atlas, so that the next one who asks gets the newest.</summary>
    public void UnloadSpriteAtlas(string name) => Stage.Assets.Unload(Path.GetFileName(name));

    /// <summary>A downloaded bundle took the place of an older one: from now on all read the new one.</summary>
    private void OnNotify(DownloadFileEvent message)
    {
        if (message.Stage != DownloadFileEvent.Finish)
            return;
        Bundles!.Release(message.Name, force: true);
        var folder = Path.ChangeExtension(message.Name, null);
        Stage.Templates.Forget(folder);
        Stage.Assets.Unload(Path.GetFileName(folder));
        foreach (var path in _objects.Keys.Where(path => BundleAssets.BundleOf(path) == message.Name).ToArray())
            _objects.Remove(path);
    }

    private object? Load(Type kind, string path)
    {
        if (kind == typeof(Template))
            return Stage.Templates.Find(path);
        if (kind == typeof(Atlas))
            return LoadSpriteAtlas(path);
        return kind == typeof(string)
            ? TextSuffixes.Select(suffix => Stage.Assets.ReadText(path + suffix)).FirstOrDefault(text => text is not null)
            : throw new NotSupportedException($"No {kind.Name} is loaded by its path.");
    }

    private void TryClearCache()
    {
        foreach (var (path, entry) in _objects)
        {
            if (Stage.Time.Now - entry.Time > ObjectCacheDuration)
                _objects.Remove(path);
        }
    }
}

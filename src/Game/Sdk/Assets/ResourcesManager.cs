using Quillo.Engine.Audio;
using Quillo.Engine.Content;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Templates;
using Quillo.Game.Sdk.Assets.Bundles;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Settings;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;

namespace Quillo.Game.Sdk.Assets;

/// <summary>
/// Makes the game read its content from bundles, and loads single assets by path. What the engine loads by itself,
/// such as the pictures of a template, takes the same way.
/// </summary>
public sealed class ResourcesManager : Behaviour, IUpdate
{
    private readonly Dictionary<Type, IReadOnlyList<string>> _suffixes = new()
    {
        [typeof(Sprite)] = [".png", ".jpg"],
        [typeof(ISound)] = [".ogg"],
        [typeof(string)] = [".txt", ".json", ".xml", ".bytes"],
    };

    private readonly Dictionary<string, CacheObject> _objects = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<string> _mended = [];
    private Task _opening = Task.CompletedTask;
    private bool _isFreeing;
    private int _damages;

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
        Bundles.Lost += name => Stage.Posts.Post(() => StartRoutine(new BundleRepair(name).Run()));
        Stage.Assets.Source = Bundles;
        AssetConfigController.Instance.UseAssetBundle = true;
        Bundles.Shipped = AssetConfigController.Instance.Groups
            .SelectMany(static group => group.GetInInitialPacketPaths())
            .Select(static name => name + FilePathTools.BundleEnding)
            .ToHashSet();
        Manager<DownloadManager>.Instance.FileChanged += OnNotify;
    }

    /// <summary>
    /// For what is read before all files are checked. As long as a download is the program's own file, which is nearly always
    /// so, this takes no time.
    /// </summary>
    public void MendFirst(string path)
    {
        if (Bundles is not { } bundles)
            return;
        var name = BundleAssets.BundleOf(path);
        if (!Manager<FilePathTools>.Instance.IsAsShipped(name))
            bundles.Mend(name, Manager<VersionManager>.Instance.ReadChecksums());
    }

    public void Update() => Bundles?.Update(Stage.Time.Now);

    protected override void OnCreated() => Stage.Log.Damaged += HearOfDamage;

    /// <summary>
    /// Loads a text, a template, an atlas, a picture or a sound by its path without ending; null, with a line in
    /// the log, when there is none.
    /// </summary>
    public T? LoadResource<T>(string path, bool addToCache = true)
        where T : class
    {
        path = FilePathTools.NormalizePath(path);
        if (_objects.TryGetValue(path, out var cached) && cached.Asset is T known)
            return known;
        if (Bundles is not { AlwaysCache: true })
            TryClearCache();
        Bundles?.Load(BundleAssets.BundleOf(path));
        if (Load(typeof(T), path) is not T asset)
        {
            Stage.Log.Error("Asset not found at path:" + path);
            return null;
        }

        if (addToCache)
            _objects[path] = new CacheObject(asset, Stage.Time.Now);
        return asset;
    }

    /// <summary>
    /// The same in the background, for what is needed soon: the game goes on while files are opened and the pictures of
    /// an atlas are unpacked.
    /// </summary>
    public void LoadResourceAsync<T>(string path, Action<T?> onFinished, bool addToCache = true)
        where T : class =>
        StartRoutine(LoadInBackground(path, onFinished, addToCache));

    /// <summary>Opens the bundle of that name and those it needs. Of several, one is opened after the other.</summary>
    public Task LoadAssetBundleAsync(string name) =>
        Bundles is { } bundles ? _opening = _opening.ContinueWith(_ => bundles.Load(name), TaskScheduler.Default) : Task.CompletedTask;

    /// <summary>
    /// The endings with which files of a kind are looked for; those of a kind that is known already stay. Files of a new
    /// kind are loaded as bytes.
    /// </summary>
    public void RegisterTypeSuffix(Type kind, params IReadOnlyList<string> suffixes) => _suffixes.TryAdd(kind, suffixes);

    public void RemoveCacheByPath(string path) => _objects.Remove(FilePathTools.NormalizePath(path));

    /// <summary>Forgets an asset and lets go of its bundle.</summary>
    /// <param name="path">The asset; nothing happens when it is not loaded.</param>
    /// <param name="free">Also gives back the memory of what nobody may use any more.</param>
    public void ReleaseRes(string path, bool free = false)
    {
        path = FilePathTools.NormalizePath(path);
        if (!_objects.Remove(path, out var entry))
            return;
        if (free)
            Free(entry.Asset);
        Bundles?.Release(BundleAssets.BundleOf(path), force: false);
    }

    /// <summary>
    /// Gives back the memory of what nobody uses; for moments at which the player waits anyway. Several parts of the game say
    /// so at one change of scene: a second time nothing has been drawn since the first, and all would seem unused.
    /// </summary>
    public void UnLoadAllCache()
    {
        if (!_isFreeing)
            StartRoutine(FreeUnusedTwice());
    }

    /// <summary>
    /// Gives back what pictures were unpacked in; a game that makes no garbage is never cleaned up by itself. It takes longer
    /// than a frame, so that nothing may be moving.
    /// </summary>
    public void CleanUp()
    {
        const int worthIt = 1 << 26;
        AssetLibrary.ForgetSpareMemory();
        if (Stage.Assets.ReadsAhead && GC.GetTotalMemory(forceFullCollection: false) > worthIt)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>What the last scene showed was still in use when that ended. Later, the next one has drawn what it needs.</summary>
    private IEnumerator<Wait?> FreeUnusedTwice()
    {
        const float longestChange = 6;
        _isFreeing = true;
        Stage.Assets.ReleaseUnused();
        CleanUp();
        yield return Wait.Seconds(longestChange);
        _isFreeing = false;
        Stage.Assets.ReleaseUnused();
    }

    private void HearOfDamage(string? path) => Stage.Posts.Post(() => StartRoutine(Mend(path)));

    /// <summary>A bundle that has changed is fetched again. Nothing else can be mended, and one notice of it is enough.</summary>
    private IEnumerator<Wait?> Mend(string? path)
    {
        if (path is not null && Bundles is { } bundles)
        {
            var name = BundleAssets.BundleOf(path);
            var checksums = Manager<VersionManager>.Instance.ReadChecksums();
            var mending = Task.Run(() => bundles.Mend(name, checksums));
            yield return Wait.For(mending);
            if (mending.Result)
            {
                _mended.Add(name);
                var isLost = bundles.IsLost(name);
                Forget(name);

                // A lost one is being fetched already. What did not come with the program has no other copy here.
                if (!isLost && Manager<FilePathTools>.Instance.FindBundle(name).Any())
                    Manager<EventManager>.Instance.Trigger(new BundleMendedEvent(name));
                else if (!isLost)
                    StartRoutine(new BundleRepair(name).Run());
            }

            if (_mended.Contains(name))
                yield break;
        }

        if (_damages++ == 0)
            Manager<EventManager>.Instance.Trigger(new ConfirmWindowEvent("&key.UI_files_broken"));
    }

    /// <summary>Forgets all that was loaded and closes all bundles.</summary>
    public void Clear()
    {
        _objects.Clear();
        Bundles?.Clear();
    }

    /// <summary>
    /// An atlas by its name, with or without folders, such as "UICommon/UICommon"; null, with a line in the log, when
    /// there is none.
    /// </summary>
    public Atlas? LoadSpriteAtlas(string name)
    {
        if (Stage.Assets.FindAtlas(Path.GetFileName(name)) is { } atlas)
            return atlas;
        Stage.Log.Error($"There is no atlas '{name}'.");
        return null;
    }

    /// <summary>The same in the background. When the atlas comes, its pictures can be drawn at once.</summary>
    public void LoadSpriteAtlasAsync(string name, Action<Atlas?> onFinished) => LoadResourceAsync(name, onFinished, addToCache: false);

    /// <summary>The names of all atlases that are loaded.</summary>
    public IReadOnlyCollection<string> GetAllCachedAtlasName() => Stage.Assets.LoadedAtlases;

    public Sprite? GetSprite(string atlasPath, string spriteName)
    {
        if (LoadSpriteAtlas(atlasPath) is { } atlas)
            return atlas.Find(spriteName);
        Stage.Log.Error($"sprite load error:{atlasPath}:{spriteName}");
        return null;
    }

    /// <summary>Forgets an atlas, so that the next one who asks gets the newest.</summary>
    public void UnloadSpriteAtlas(string name) => Stage.Assets.Unload(Path.GetFileName(name));

    /// <summary>Also closes its bundle, whoever reads from it.</summary>
    public void UnloadSpriteAtlasImmediate(string name)
    {
        UnloadSpriteAtlas(name);
        foreach (var path in _objects.Where(entry => entry.Value.Asset is Atlas atlas && atlas.Name == Path.GetFileName(name)).Select(static entry => entry.Key).ToArray())
            ReleaseRes(path);
    }

    /// <summary>Another bundle took the place of this one: from now on all read the new one.</summary>
    internal void Forget(string bundle)
    {
        Bundles?.Release(bundle, force: true);
        var folder = Path.ChangeExtension(bundle, null);
        Stage.Templates.Forget(folder);
        Stage.Assets.Unload(Path.GetFileName(folder));
        foreach (var atlas in Stage.Assets.LoadedAtlases.Where(atlas => BundleAssets.BundleOf(atlas) == bundle).ToArray())
            Stage.Assets.Unload(atlas);
        foreach (var path in _objects.Keys.Where(path => BundleAssets.BundleOf(path) == bundle).ToArray())
            _objects.Remove(path);
    }

    private void OnNotify(DownloadFileEvent message)
    {
        if (message.Stage == DownloadFileEvent.Finish)
            Forget(message.Name);
    }

    private object? Load(Type kind, string path)
    {
        if (kind == typeof(Template))
            return Stage.Templates.Find(path);
        if (kind == typeof(Atlas))
            return LoadSpriteAtlas(path);
        if (kind == typeof(Sprite) && Stage.Assets.FindSprite(path) is { } sprite)
            return sprite;
        foreach (var suffix in _suffixes.GetValueOrDefault(kind, []))
        {
            if (Stage.Assets.Open(path + suffix) is { } file)
                return Read(kind, path, file);
        }

        return null;
    }

    private object? Read(Type kind, string path, Stream file)
    {
        try
        {
            using (file)
            {
                if (kind == typeof(Sprite))
                    return PictureFile.Read(path, file);
                if (kind == typeof(ISound))
                    return Stage.Audio.Output.LoadSound(path, file);
                if (kind == typeof(string))
                    return new StreamReader(file).ReadToEnd();
                var bytes = new byte[file.Length];
                file.ReadExactly(bytes);
                return bytes;
            }
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException)
        {
            Stage.Log.Error(failure);
            return null;
        }
    }

    private IEnumerator<Wait?> LoadInBackground<T>(string path, Action<T?> onFinished, bool addToCache)
        where T : class
    {
        path = FilePathTools.NormalizePath(path);
        if (!_objects.ContainsKey(path))
            yield return Wait.For(LoadAssetBundleAsync(BundleAssets.BundleOf(path)));
        var asset = LoadResource<T>(path, addToCache);
        if (asset is Atlas atlas && Stage.Assets.ReadsAhead)
            yield return Wait.For(atlas.Preload());
        onFinished(asset);
    }

    private void Free(object asset)
    {
        if (asset is Atlas atlas)
            Stage.Assets.Unload(atlas.Name);
        else
            (asset as IDisposable)?.Dispose();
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

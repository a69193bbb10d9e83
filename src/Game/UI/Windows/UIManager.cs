using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Sounds;

namespace Quillo.Game.UI.Windows;

/// <summary>
/// Opens, finds and closes every window. Windows opened by path lie on a stack; those opened by their registered
/// name stand in layers.
/// </summary>
public sealed class UIManager
{
    /// <summary>The first places among the container's children belong to others.</summary>
    private const int FirstSibling = 2;

    private readonly Dictionary<string, UIWindow> _memoryWindows = [];
    private readonly List<UIWindow> _stackWindows = [];
    private readonly SortedDictionary<UIWindowLayer, List<UIWindow>> _layerList = [];

    /// <summary>Tells the name or the path of each window that opens.</summary>
    public event Action<string>? Opening;

    public UIRoot Root { get; private set; } = null!;

    /// <summary>The windows opened by path, the topmost last.</summary>
    public IReadOnlyList<UIWindow> Stack => _stackWindows;

    private static Stage Stage => Stage.Current;

    public void Init() => Root = Manager<UIRoot>.Instance;

    /// <summary>Opens a registered window in front of its layer.</summary>
    public UIWindow? OpenHomeWindow(string name) => OpenHomeWindow<UIWindow>(name, prepare: null);

    /// <summary>Opens one that shows what it is given.</summary>
    /// <param name="name">Its registered name.</param>
    /// <param name="prepare">Gives it that, before it opens.</param>
    public T? OpenHomeWindow<T>(string name, Action<T>? prepare)
        where T : class
    {
        name = IFoodStreet.Current?.GetFSWindowName(name) ?? name;
        if (!WindowRegistry.All.TryGetValue(name, out var info))
        {
            Stage.Log.Error($"Create ui fail: {name}, no windows info inited");
            return null;
        }

        if (Staying(name) is not { } window)
        {
            if (Keep(name, Root.CreateWindow(name), info.WindowType) is not { } made)
                return null;
            window = made;
            window.WindowLayer = info.WindowLayer;
        }
        else if (info.WindowLayer == UIWindowLayer.Guide)
        {
            // What it speaks of may have opened since it was last seen.
            Root.SetCanvasOrder(window);
        }

        LayerListInsertWindow(window);
        return Open(window, name, prepare);
    }

    /// <summary>Opens any window by its path. The type tells what happens to the window below.</summary>
    public UIWindow? OpenCookingWindow(string path, UIWindowType type) => OpenCookingWindow<UIWindow>(path, type, prepare: null);

    /// <summary>Opens one that shows what it is given.</summary>
    /// <param name="path">Of its template, whose class is called like it.</param>
    /// <param name="type">What happens to the window below.</param>
    /// <param name="prepare">Gives it that, before it opens.</param>
    public T? OpenCookingWindow<T>(string path, UIWindowType type, Action<T>? prepare)
        where T : class => OpenByPath(path, type, () => Root.CreateWindow(path), prepare);

    /// <summary>Opens a template with another class than the one that is called like it.</summary>
    public T? OpenCookingWindow<T>(string path, UIWindowType type)
        where T : UIWindow, new() => OpenByPath<T>(path, type, () => Root.CreateCookingWindow<T>(path), prepare: null);

    /// <summary>Opens the window of a controller class.</summary>
    /// <param name="folder">The path without the window's name.</param>
    /// <param name="type">What happens to the window below.</param>
    /// <param name="prepare">Gives the window what it shows, before it opens.</param>
    public T? OpenWindowIn<T>(string folder, UIWindowType type, Action<T>? prepare = null)
        where T : UIWindow => OpenCookingWindow($"{folder}/{Names<T>.Usual}", type, prepare);

    /// <summary>Closes a window by its name or path; false when there is none.</summary>
    public bool CloseWindow(string name, bool destroy)
    {
        name = IFoodStreet.Current?.GetFSWindowName(name) ?? name;
        return Cached(name) is { } window && CloseWindow(window, destroy);
    }

    /// <summary>Closes this very window; false when it is closed already.</summary>
    public bool CloseWindow(UIWindow window, bool destroy)
    {
        if (Cached(window.WindowName) != window)
            return false;

        window.CloseWindow(destroy);
        if (destroy)
        {
            LayerListRemoveWindow(window);
            Forget(window);
        }

        if (_stackWindows.Count > 0 && _stackWindows[^1] == window)
            LeaveStack();
        return true;
    }

    /// <summary>Closes the stacked windows down to the first one that is fixed.</summary>
    public void CloseAllWindows(bool destroy)
    {
        while (_stackWindows.Count > 0 && _stackWindows[^1] is { WindowType: not UIWindowType.Fixed } window)
        {
            _stackWindows.RemoveAt(_stackWindows.Count - 1);
            if (Cached(window.WindowName) != window)
                continue;
            Stage.Guard(window, target => target.CloseWindow(destroy));
            if (destroy)
                Forget(window);
        }
    }

    /// <summary>Destroys every window and forgets all of them.</summary>
    public void ClearAllWindows()
    {
        // Without the stack first, each closing would show the window below for a moment.
        _stackWindows.Clear();
        foreach (var window in _memoryWindows.Values.ToArray())
        {
            if (window.IsAlive())
                Stage.Guard(window, static target => target.CloseWindow(destroy: true));
        }

        // What a closing window has opened is not closed properly, for it may open the next one without end.
        foreach (var window in _memoryWindows.Values)
            window.Object.Destroy();
        _memoryWindows.Clear();
        _stackWindows.Clear();
        _layerList.Clear();
    }

    /// <summary>The window of a controller class that was opened by its registered name.</summary>
    public T? GetOpenedWindow<T>()
        where T : UIWindow => Cached(Names<T>.Usual) as T;

    /// <summary>The window of a controller class that was opened by its path.</summary>
    /// <param name="folder">The path without the window's name.</param>
    public T? FindWindow<T>(string folder)
        where T : UIWindow => Cached($"{folder}/{Names<T>.Usual}") as T;

    public T? GetOpenedWindowByPath<T>(string path)
        where T : UIWindow => Cached(path) as T;

    /// <summary>The frontmost registered window of the highest layer that the mask does not ban.</summary>
    public bool GetTopWindow(out UIWindow? window, out UIWindowLayer layer, int banMask = 0)
    {
        foreach (var (candidate, windows) in _layerList.Reverse())
        {
            if ((LayerMask(candidate) & banMask) != 0 || windows.Count == 0)
                continue;
            (window, layer) = (windows[^1], candidate);
            return true;
        }

        (window, layer) = (null, UIWindowLayer.Max);
        return false;
    }

    /// <summary>Whether another window lies over a registered one. Counters, subtitles and flying texts are no windows to the player.</summary>
    public bool IsCovered(UIWindow window) => FindCover(window) is not null;

    /// <summary>The frontmost window that covers a registered one; null when it lies free.</summary>
    public UIWindow? FindCover(UIWindow window)
    {
        var cover = default(UIWindow);
        foreach (var other in _memoryWindows.Values)
        {
            if (other != window
                && other is { IsDestroyed: false, IsOpen: true, IsGround: false, WindowLayer: not (UIWindowLayer.ForeGround or UIWindowLayer.Effect) }
                && (cover is null || other.CanvasOffset > cover.CanvasOffset))
                cover = other;
        }

        return cover;
    }

    /// <summary>Whether a window that darkens what lies behind it stands before another one. Those on their way out do not count.</summary>
    public bool IsVeiled(UIWindow window)
    {
        foreach (var other in _memoryWindows.Values)
        {
            if (other is { IsDestroyed: false, IsOpen: true, IsLeaving: false, IsDarkening: true } && other.CanvasOffset > window.CanvasOffset)
                return true;
        }

        return false;
    }

    /// <summary>Whether the player can get at a part of a window: it shows, and no other window lies before it.</summary>
    public bool IsInReach(SceneObject part) =>
        part is { IsDestroyed: false, ActiveInTree: true } && (part.GetAbove<UIWindow>() is not { } window || !(window.IsLeaving || IsVeiled(window)));

    public static int LayerMask(UIWindowLayer layer) => 1 << (int)layer;

    /// <summary>
    /// Offers the back key to the open windows, from the top down, until one takes it. One that is leaving takes it as it takes
    /// taps: what follows it counts on the window below, and would come over the question whether to quit.
    /// </summary>
    public bool Back() => _memoryWindows.Values
        .Where(static window => window is { IsDestroyed: false, IsLeaving: true } or { IsDestroyed: false, IsOpen: true, IsGround: false })
        .OrderByDescending(static window => window.Object.Get<Canvas>()?.Order)
        .ToArray()
        .Any(static window => window.IsLeaving || TapShield.Covers(window) || TakesBack(window));

    /// <summary>The loading screen covers all windows that are open; what is opened later lies above it.</summary>
    public void ShowLoading()
    {
        Root.SetLoadingOrder();
        Root.UILoading.SetActive(true);
    }

    public void HideLoading() => Root.UILoading.SetActive(false);

    /// <summary>A window that the key sends away clicks as if its cross had been tapped, also when a curtain takes it away.</summary>
    private static bool TakesBack(UIWindow window)
    {
        if (!window.OnBack())
            return false;

        // The key is not heard while anything is locked, so a lock is new.
        if (window.IsLeaving || !window.IsOpen || Stage.Pointer.Locks.AreHeld)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        return true;
    }

    private T? OpenByPath<T>(string path, UIWindowType type, Func<UIWindow?> create, Action<T>? prepare)
        where T : class
    {
        var standing = Staying(path);
        if ((standing ?? Keep(path, create(), type)) is not { } window)
            return null;
        if (type != UIWindowType.Fixed)
            PutOnStack(window, type);

        // The home may have come back over it since.
        if (standing is not null && _layerList.GetValueOrDefault(UIWindowLayer.Normal) is { } places && places.Exists(place => place.IsOpen && place.CanvasOffset > standing.CanvasOffset))
            Root.SetCanvasOrder(standing);
        return Open(window, path, prepare);
    }

    private T? Open<T>(UIWindow window, string name, Action<T>? prepare)
        where T : class
    {
        Record(window, name);
        if (window is T prepared)
            prepare?.Invoke(prepared);
        window.OpenWindow();
        return window as T;
    }

    /// <summary>Whoever reads what a player did wants to know what was on the screen.</summary>
    private void Record(UIWindow window, string name)
    {
        if (window.IsOpen)
            return;
        Stage.Services.Find<IEventRecord>()?.Write("screens", name);
        Opening?.Invoke(name);
    }

    private void PutOnStack(UIWindow window, UIWindowType type)
    {
        if (_stackWindows.Contains(window))
        {
            while (_stackWindows.Count > 0 && _stackWindows[^1] != window)
                CloseTop();
            return;
        }

        if (type == UIWindowType.Normal
            && _stackWindows.Count > 0
            && !Manager<ConflictDialogManager>.Instance.GetFrinends(window.WindowName).Contains(_stackWindows[^1].WindowName))
        {
            CloseTop();
        }

        _stackWindows.Add(window);
    }

    private void CloseTop()
    {
        var top = _stackWindows[^1];
        if (Cached(top.WindowName) == top)
            CloseWindow(top, destroy: true);
        else
            _stackWindows.RemoveAt(_stackWindows.Count - 1);
    }

    private void LeaveStack()
    {
        do
            _stackWindows.RemoveAt(_stackWindows.Count - 1);
        while (_stackWindows.Count > 0 && Cached(_stackWindows[^1].WindowName) != _stackWindows[^1]);

        if (_stackWindows.Count > 0)
            _stackWindows[^1].ReloadWindow();
    }

    private void LayerListInsertWindow(UIWindow window)
    {
        if (!_layerList.TryGetValue(window.WindowLayer, out var layer))
            _layerList.Add(window.WindowLayer, layer = []);
        layer.Remove(window);
        layer.Add(window);

        var sibling = FirstSibling;
        foreach (var standing in _layerList.Values.SelectMany(windows => windows))
        {
            if (standing.IsAlive())
                standing.Object.SiblingIndex = sibling++;
        }
    }

    private void LayerListRemoveWindow(UIWindow window)
    {
        if (_layerList.TryGetValue(window.WindowLayer, out var layer))
            layer.Remove(window);
    }

    private UIWindow? Cached(string name) =>
        _memoryWindows.GetValueOrDefault(name) is { IsDestroyed: false, Object.IsDying: false } window ? window : null;

    /// <summary>The window of a name that can be opened again; one on its way out goes at once.</summary>
    private UIWindow? Staying(string name)
    {
        if (Cached(name) is not { IsLeaving: true } leaving)
            return Cached(name);
        CloseWindow(leaving, destroy: true);
        return null;
    }

    private UIWindow? Keep(string name, UIWindow? window, UIWindowType type)
    {
        if (window is null)
        {
            Stage.Log.Error("Create ui fail: " + name);
            return null;
        }

        window.WindowName = name;
        window.WindowType = type;
        _memoryWindows[name] = window;
        return window;
    }

    /// <summary>Unless a hook of the closing window has opened its successor.</summary>
    private void Forget(UIWindow window)
    {
        if (_memoryWindows.GetValueOrDefault(window.WindowName) == window)
            _memoryWindows.Remove(window.WindowName);
    }

    /// <summary>Some ask for a window in each frame, and need no new text for it.</summary>
    private static class Names<T>
    {
        public static readonly string Usual = typeof(T).Name.Replace("Controller", "");
    }
}

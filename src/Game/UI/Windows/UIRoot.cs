using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.World;

namespace Quillo.Game.UI.Windows;

/// <summary>
/// The object that holds all of the game's UI. It turns a window's name into a live window, finds its template in
/// the window folders, and lifts each new window above all earlier ones.
/// </summary>
public sealed class UIRoot : Behaviour
{
    private const int CanvasStep = 10;
    private const string BuiltInFolder = "Export/UI/";
    private const string TabletEnding = "_PAD";

    private static readonly string[] TemplateFolders = ["UI/Basic/UITemplates/", "UI/Basic/FS_UITemplates/", "UI/Cooking/"];
    private static readonly Vector2 LevelSize = new(1365, 768);
    private static readonly Vector2 UsualSize = new(1334, 750);

    private int _canvasOrder = CanvasStep;

    /// <summary>Holds all windows. Its rectangle is what windows are laid out in.</summary>
    [Authored]
    public SceneObject Root { get; set; } = null!;

    [Authored]
    public SceneObject MainRoot { get; set; } = null!;

    /// <summary>What belongs to the world, below all windows.</summary>
    [Authored]
    public SceneObject WorldRoot { get; set; } = null!;

    [Authored]
    public SceneObject UILoading { get; set; } = null!;

    /// <summary>Holds the curtains, above everything.</summary>
    [Authored]
    public SceneObject CurtainRoot { get; set; } = null!;

    /// <summary>What the next new window is lifted by.</summary>
    public int CanvasOrder => _canvasOrder;

    /// <summary>Makes the UI root; it outlives all scenes.</summary>
    public static UIRoot Create(Stage stage)
    {
        var made = stage.Templates.Make("UI/Basic/UIRoot")
            ?? throw new InvalidOperationException("The UI root's template is missing from the content.");
        made.Name = nameof(UIRoot);
        made.IsLasting = true;
        return made.Get<UIRoot>()!;
    }

    /// <summary>Makes the window of a name or path; its class is called after the last part, with "Controller" behind it.</summary>
    public UIWindow? CreateWindow(string name)
    {
        if (MakeTemplate(name) is not { } made)
        {
            Stage.Log.Error($"{GetType().Name}.CreateWindow, cannot find window resource : {name}");
            return null;
        }

        var className = name[(name.LastIndexOf('/') + 1)..] + "Controller";
        if (BehaviourRegistry.Find(className)?.Create() is not UIWindow window)
        {
            Stage.Log.Error($"Cant find UIWindow: {className}, check the name or remove any outter namespace.");
            made.Destroy();
            return null;
        }

        return Attach(made, window);
    }

    public T? CreateCookingWindow<T>(string name)
        where T : UIWindow, new() => MakeTemplate(name) is { } made ? (T)Attach(made, new T()) : null;

    /// <summary>Switches the touch of the whole UI off or on. A holder that goes away lets go by itself.</summary>
    public void EnableTouch(bool enable, object holder)
    {
        if (enable)
            Stage.Pointer.Locks.Release(holder);
        else
            Stage.Pointer.Locks.Hold(holder);
    }

    /// <summary>A cooking level is laid out in a somewhat larger rectangle than everything else.</summary>
    public void SwitchCanvasScaler(bool isInCooking) =>
        Object.Get<CanvasRoot>()!.Reference = isInCooking ? LevelSize : UsualSize;

    /// <summary>How many pixels of the screen a unit of the UI is wide and high.</summary>
    public Vector2 GetScreenCanvasScale() => Stage.Screen.Size / Root.Transform.Size;

    private UIWindow Attach(SceneObject made, UIWindow window)
    {
        made.Add(window);
        SetCanvasOrder(made);
        return window;
    }

    private SceneObject? MakeTemplate(string name)
    {
        name = FSModel.GetFSObjName(name);
        if (IsTabletShaped() && (FindTemplate(name + TabletEnding) is { } tablet))
            return Stage.Templates.Make(tablet, Root);
        return FindTemplate(name) is { } path ? Stage.Templates.Make(path, Root) : null;
    }

    private string? FindTemplate(string name)
    {
        foreach (var folder in TemplateFolders)
        {
            if (Stage.Templates.Find(folder + name) is not null)
                return folder + name;
        }

        return Stage.Templates.Find(BuiltInFolder + name) is not null ? BuiltInFolder + name : null;
    }

    private bool IsTabletShaped()
    {
        var screen = Stage.Screen.Size;
        return MathF.Max(screen.X, screen.Y) / MathF.Min(screen.X, screen.Y) <= 1.605f;
    }

    private void SetCanvasOrder(SceneObject window)
    {
        window.GetOrAdd<Canvas>();
        var canvases = new List<Canvas>();
        window.CollectInTree(canvases);
        foreach (var canvas in canvases)
            canvas.Order += _canvasOrder;
        _canvasOrder += CanvasStep;
    }
}

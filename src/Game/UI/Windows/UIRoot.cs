using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data;
using Quillo.Game.Data.Remote;
using Quillo.Game.Data.Rows;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;

namespace Quillo.Game.UI.Windows;

/// <summary>
/// The object that holds all of the game's UI. It turns a window's name into a live window, finds its template in
/// the window folders, and lifts each new window above all earlier ones.
/// </summary>
public sealed class UIRoot : Behaviour
{
    /// <summary>Is read before anything else.</summary>
    public const string Template = "UI/Basic/UIRoot";

    private const int CanvasStep = 10;
    private const string BuiltInFolder = "Export/UI/";
    private const string TabletEnding = "_PAD";

    private static readonly Vector2 LevelSize = new(1365, 768);
    internal static readonly Vector2 UsualSize = new(1334, 750);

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
    public int CanvasOrder { get; private set; } = CanvasStep;

    /// <summary>Makes the UI root; it outlives all scenes.</summary>
    public static UIRoot Create(Stage stage)
    {
        var made = stage.Templates.Make(Template)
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

    /// <summary>Lifts a window above all others, with every canvas in it.</summary>
    public void SetCanvasOrder(UIWindow window)
    {
        window.Object.GetOrAdd<Canvas>();
        MoveCanvases(window, CanvasOrder);
        CanvasOrder += CanvasStep;
    }

    /// <summary>Puts a window with every canvas in it where it lay once.</summary>
    internal static void MoveCanvases(UIWindow window, int offset)
    {
        var canvases = new List<Canvas>();
        window.Object.CollectInTree(canvases);
        foreach (var canvas in canvases)
            canvas.Order += offset - window.CanvasOffset;
        window.CanvasOffset = offset;
    }

    public void SetLoadingOrder()
    {
        UILoading.Get<Canvas>()!.Order = CanvasOrder;
        CanvasOrder += CanvasStep;
    }

    /// <summary>Keeps an element in the safe part of the screen, or in all of it; true when it had to move.</summary>
    public bool FitUIPos(Transform? element, Transform? safeArea = null)
    {
        if (safeArea is null)
            return FitUIPos(element, 0, 0, 0, 0);
        var root = Root.Transform;
        var centre = root.ToLocal(safeArea.Middle);
        var half = Vector2.Abs(safeArea.Size - root.Size) / 2;
        var isLow = half.Y > 0.5f;
        var isNarrow = half.X > 0.5f;
        return FitUIPos(
            element,
            top: isLow ? half.Y - centre.Y : 0,
            bottom: isLow ? half.Y + centre.Y : 0,
            left: isNarrow ? half.X + centre.X : 0,
            right: isNarrow ? half.X - centre.X : 0);
    }

    public bool FitUIPos(Transform? element, float top, float bottom, float left, float right)
    {
        if (element is null)
            return false;
        var root = Root.Transform;
        var room = (root.Size - element.Size) / 2;
        var lowest = new Vector2(left, bottom) - room;
        var highest = room - new Vector2(right, top);
        var place = root.ToLocal(element.Position);
        if (place.X > lowest.X && place.Y > lowest.Y && place.X < highest.X && place.Y < highest.Y)
            return false;
        element.Position = root.ToWorld(Vector2.Min(Vector2.Max(place, lowest), highest));
        return true;
    }

    private UIWindow Attach(SceneObject made, UIWindow window)
    {
        made.Add(window);
        SetCanvasOrder(window);
        return window;
    }

    private SceneObject? MakeTemplate(string name)
    {
        name = IFoodStreet.Current?.GetFSObjName(name) ?? name;
        var isTabletShaped = CommonUtils.IsLE_16_10();
        if (isTabletShaped && FindTemplate(name + TabletEnding) is { } tablet)
            return Stage.Templates.Make(tablet, Root);
        if (FindTemplate(name) is not { } path || Stage.Templates.Make(path, Root) is not { } made)
            return null;
        if (isTabletShaped && TabletScaleOf(name) is { } scale)
            made.Transform.Scale = new Vector2(scale);
        return made;
    }

    private static float? TabletScaleOf(string name) => Manager<DebugModel>.Instance.WindowScale is > 0 and var chosen
        ? chosen
        : GlobalSystem<DataVisiter>.Instance.GetTablePadScale(name)?.Prefab_Scale;

    private string? FindTemplate(string name)
    {
        foreach (var folder in PathManager.UiTemplatePathUnderExport)
        {
            if (Stage.Templates.Find(folder + name) is not null)
                return folder + name;
        }

        return Stage.Templates.Find(BuiltInFolder + name) is not null ? BuiltInFolder + name : null;
    }
}

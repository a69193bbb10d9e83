using Quillo.Engine.Objects;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>The window of a restaurant, in which the player chooses a level or improves the kitchen.</summary>
public interface ILevelWindow
{
    private const string Path = LevelPropertyView.AssetPath4UIWindow;

    /// <summary>The window while it is open.</summary>
    static ILevelWindow? Opened =>
        Manager<UIManager>.Instance.GetOpenedWindowByPath<UIWindow>(Path) is { IsOpen: true, IsLeaving: false } window ? window as ILevelWindow : null;

    /// <summary>The restaurant that it shows.</summary>
    int MapId { get; }

    /// <summary>What it shows when it opens.</summary>
    EnterRestaurantParm Shown { set; }

    /// <summary>Runs when the player closes the window.</summary>
    Action? CloseOver { set; }

    /// <summary>Each opening starts with a new window.</summary>
    /// <param name="parm">What to show.</param>
    /// <param name="onCloseOver">Runs when the player closes the window.</param>
    static void Open(EnterRestaurantParm parm, Action? onCloseOver)
    {
        if (Opened is not null)
            Manager<UIManager>.Instance.CloseWindow(Path, destroy: true);
        Manager<UIManager>.Instance.OpenCookingWindow<ILevelWindow>(Path, UIWindowType.Normal, window => (window.Shown, window.CloseOver) = (parm, onCloseOver));
    }

    /// <summary>Where a food or device stands in the list that shows now; null when it does not.</summary>
    SceneObject? FindKitchenCell(int itemId);

    /// <summary>Shows a level in the open window.</summary>
    void FocusOnLevel(LevelModel model);
}

/*
 * Initialises the window manager and ties the back button to it, with the question about quitting
 * as the back manager's last resort. The two loading screens are separate objects, each with its
 * own start and end, so both can be up at once. They hang under the window manager's root, so Init
 * has to run before either is started.
 */
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Start.Subsystems;

/// <summary>Makes the windows ready, and can lay a plain loading screen over or under them.</summary>
public sealed class UISubSystem : GlobalSystem<UISubSystem>, IInitable
{
    private readonly BackEventManager _back = new() { Last = static () => CookingDataUtils.OpenQuitGame() };
    private SceneObject? _gameLoad1;
    private SceneObject? _gameLoad2;

    public void Init()
    {
        Manager<UIManager>.Instance.Init();
        Manager<Device>.Instance.TakesBackButton = Manager<UIManager>.Instance.Back;
        _back.ToGlobal();
        _back.Init();
    }

    public void StartLoading1() => _gameLoad1 = MakeLoading();

    /// <summary>
    /// Ending a screen that was never started, or whose template could not be made, does nothing.
    /// </summary>
    public void EndLoading1() => _gameLoad1?.Destroy();

    /// <summary>The second one lies behind all windows.</summary>
    public void StartLoading2()
    {
        _gameLoad2 = MakeLoading();
        // Index 0 makes it the first child of the root, and what comes later among the children is
        // drawn over it.
        if (_gameLoad2 is not null)
            _gameLoad2.SiblingIndex = 0;
    }

    public void EndLoading2() => _gameLoad2?.Destroy();

    private static SceneObject? MakeLoading() =>
        Stage.Current.Templates.Make("UI/UIGameLoad", Manager<UIManager>.Instance.Root.Root);
}

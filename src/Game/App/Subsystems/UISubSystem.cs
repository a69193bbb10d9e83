/*
 * Init passes straight on to the UIManager; Release does nothing, so it leaves the windows as they
 * are.
 */
using Quillo.Game.App.Root;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.App.Subsystems;

/// <summary>Makes the windows ready.</summary>
public sealed class UISubSystem : GlobalSystem<UISubSystem>, IInitable
{
    public void Init() => Manager<UIManager>.Instance.Init();

    public void Release()
    {
    }
}

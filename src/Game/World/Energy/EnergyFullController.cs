/*
 * Shows a popup that hides the home's room info for as long as it is open. Both ways out go
 * through Leave, but only the button passes a follow-up that opens the cooking start.
 */
using Quillo.Game.Data;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Energy;

/// <summary>Tells who wants more energy that there is no room for it.</summary>
public sealed class EnergyFullController : UIWindowController
{
    private const string Path = "Common/EnergyFull";
    private const string Scene = "EnergyFull";

    public static void Open() => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.Normal);

    public override bool OnBack()
    {
        Leave(GetItem(Scene));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Scene + "/close", _ => OnBack());
        BindEvent(Scene + "/Button", _ => Leave(GetItem(Scene), closed: static () => CookingDataUtils.OpenCookingStart(-1)));
    }

    /// <summary>
    /// Paired with OnCloseWindow, which shows the info again; without an open home window both do
    /// nothing.
    /// </summary>
    protected override void OnOpenWindow() => IHomeWindow.Opened?.ShowRoomInfo(false);

    protected override void OnCloseWindow(bool destroy) => IHomeWindow.Opened?.ShowRoomInfo(true);
}

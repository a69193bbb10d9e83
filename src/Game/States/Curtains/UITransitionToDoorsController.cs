using Quillo.Game.UI.Windows;

namespace Quillo.Game.States.Curtains;

/// <summary>The doors of a restaurant swing open on a busy evening.</summary>
public sealed class UITransitionToDoorsController : CurtainController
{
    protected override string TemplateName => UINameConst.UITransitionToDoors;

    protected override string ShowName => "Doors_close";

    protected override string HideName => "Doors_open";
}

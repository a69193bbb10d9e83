using Quillo.Game.UI.Windows;

namespace Quillo.Game.States.Curtains;

/// <summary>Rows of paint, brushed over the screen on the way to and from the map.</summary>
public sealed class UITransitionToBrushController : CurtainController
{
    protected override string TemplateName => UINameConst.UITransitionToBrush;

    protected override string ShowName => "Home_appear_loading";

    protected override string HideName => "Home_disappear_loading";
}

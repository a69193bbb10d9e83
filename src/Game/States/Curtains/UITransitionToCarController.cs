using Quillo.Game.UI.Windows;

namespace Quillo.Game.States.Curtains;

/// <summary>A delivery car that draws a cloth over the screen on the way to and from a cooking level.</summary>
public sealed class UITransitionToCarController : CurtainController
{
    protected override string TemplateName => UINameConst.UITransitionToCar;

    protected override string ShowName => "CarLoading_appear";

    protected override string HideName => "CarLoading_disappear";
}

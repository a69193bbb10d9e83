/*
 * Turns a tap on its own button into a CruiseGotoNextWorldEvent, leaving it to the listening train
 * controller whether to depart.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Events;

namespace Quillo.Game.World.Travel;

/// <summary>Makes a button call the train.</summary>
public sealed class GotoNextWorldButtonController : Behaviour
{
    protected override void OnFirstFrame() => Object.Get<Button>()!.Clicked += GotoNextWorld;

    private static void GotoNextWorld() => Manager<EventDispatcher>.Instance.DispatchEvent(new CruiseGotoNextWorldEvent());
}

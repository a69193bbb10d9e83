using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.Windows;

/// <summary>Shows how an event is played. Its template holds an EventHelp.</summary>
public abstract class EventHelpWindow : EventWindow
{
    protected override void PrivateAwake()
    {
        BindEvent(Root + "Button", _ => Close());
        Event.Report(OpsEventAction.PopHelp);
    }
}

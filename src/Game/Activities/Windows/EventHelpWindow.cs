using Quillo.Engine.Animation.Tweens;
using Quillo.Game.Analytics;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.Windows;

/// <summary>Shows how an event is played. Its template holds an EventHelp.</summary>
public abstract class EventHelpWindow : EventWindow
{
    /// <summary>After so many seconds, a tap anywhere closes it, and none before. Null where only its button does.</summary>
    protected virtual float? SecondsUntilAnyTap => null;

    protected override void PrivateAwake()
    {
        if (SecondsUntilAnyTap is { } seconds)
            Object.After(seconds, HearAnyTap);
        else
            HearButton();
        Event.Report(OpsEventAction.PopHelp);
    }

    private void HearButton() => BindEvent(Root + "Button", _ => Close());

    private void HearAnyTap()
    {
        HearButton();
        Object.ListenEverywhere(Close);
    }
}

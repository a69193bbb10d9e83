/*
 * Reports PopReward once the base class has done its part of opening the prize window, and
 * ClaimReward when the window closes, whatever the destroy flag says.
 */
using Quillo.Game.Activities.Windows;
using Quillo.Game.Analytics;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>The pizza has arrived hot.</summary>
public sealed class LevelRushRewardController : EventRewardWindow
{
    protected override ActivityEntityBaseModel Event => Manager<LevelRushActivityModel>.Instance;

    protected override void OnOpenWindow()
    {
        base.OnOpenWindow();
        Event.Report(OpsEventAction.PopReward);
    }

    protected override void OnCloseWindow(bool destroy) => Event.Report(OpsEventAction.ClaimReward);
}

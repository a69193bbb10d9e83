using Quillo.Game.UI;
using Quillo.Game.UI.Sequence;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Achievements;

/// <summary>The player has earned a star of an achievement, and does not know it yet.</summary>
public sealed class CheckAchievement : PopMethod
{
    private static AchievementModel Model => Manager<AchievementModel>.Instance;

    public override PopAnswer TryOpen(Action onCloseOver) =>
        Model.ShouldShowAchievementIcon()
        && Model.GetAllNeedNotifyList().Count > 0
        && Manager<UIManager>.Instance.OpenCookingWindow(
            Notice1View.AssetPath4UIWindow, UIWindowType.PopupTip, CommonUtils.DelayWork(0, onCloseOver)) is not null;
}

using Quillo.Game.Activities.DailyBonus;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts days on which the game was played.</summary>
public sealed class LoginNewDayAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => Hear<LoginNewDayEvent>(_ => OnEvent());

    public void OnNewDay() => Count(1);

    /// <summary>The model of the daily gifts knows when a day is new, and tells it whoever asks first.</summary>
    private void OnEvent()
    {
        Manager<DailyBonusModel>.Instance.CheckConsecutiveLoginDays();
        OnValueChange();
    }
}

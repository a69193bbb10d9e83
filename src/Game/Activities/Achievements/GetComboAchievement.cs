using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts combos of one length in won levels.</summary>
public sealed class GetComboAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => Hear<GetComboEvent>(OnRaised);

    public int ComboLevel { get; } = CommonUtils.StringToInt(config.Arg1);

    private void OnRaised(GetComboEvent raised)
    {
        if (raised.IsSucessful)
            Count(raised.ComboCountMap.GetValueOrDefault(ComboLevel));
    }
}

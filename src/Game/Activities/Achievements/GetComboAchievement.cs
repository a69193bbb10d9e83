/*
 * Passes to Count how many combos of exactly the length in Arg1 a won level had; a lost level or a
 * length missing from the map gives 0.
 */
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Level.Events;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts combos of one length in won levels.</summary>
public sealed class GetComboAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public int ComboLevel { get; } = CommonUtils.StringToInt(config.Arg1);

    public override void Init() => Hear<GetComboEvent>(raised => Count(raised.IsSucessful ? raised.ComboCountMap.GetValueOrDefault(ComboLevel) : 0));
}

/*
 * Compares the used item's type, written as text, with Arg1 and passes 1 to Count on a match,
 * otherwise 0.
 */
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Store;

namespace Quillo.Game.Activities.Achievements;

/// <summary>Counts uses of one boost.</summary>
public sealed class UseItemAchievement(AchievementConfig config, StorageCookAchievement data) : Achievement(config, data)
{
    public override void Init() => Hear<UseItemEvent>(raised => Count($"{raised.ItemType}" == Config.Arg1 ? 1 : 0));
}

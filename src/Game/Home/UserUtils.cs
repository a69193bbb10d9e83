/*
 * Answers from the save and the table of user levels, and keeps nothing itself.
 */
using Quillo.Game.Data.Rows;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Systems;

namespace Quillo.Game.Home;

/// <summary>The player's level, and whether they ever paid.</summary>
public static class UserUtils
{
    public static bool IsUserPayed => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().RevenueCount != 0;

    /// <summary>
    /// 0 for a level without a row.
    /// </summary>
    public static int GetExpOfLevel(int level) =>
        GlobalSystem<DataVisiter>.Instance.GetUserLevelCfg().GetValueOrDefault((uint)level)?.SumExp ?? 0;

    /// <summary>
    /// The count is the highest level only while levels run from 1 without gaps.
    /// </summary>
    public static int GetMaxLevel() => GlobalSystem<DataVisiter>.Instance.GetUserLevelCfg().Count;
}

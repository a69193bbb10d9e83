using Quillo.Game.Sdk.Core;
using Quillo.Game.UI;

namespace Quillo.Game.App.Utilities;

/// <summary>Reads the short texts of tables and of the server.</summary>
public static class StringUtils
{
    /// <summary>Rewards like "1001,50;1002,5". What comes behind a part that is none is left out.</summary>
    public static List<RewardData> StringToRewardDatas(string? text)
    {
        var rewards = new List<RewardData>();
        foreach (var part in text?.Split(';') ?? [])
        {
            if (part.Split(',') is not [var id, var count, ..])
            {
                DebugUtil.LogError("'{0}' in '{1}' is no reward.", part, text);
                break;
            }

            rewards.Add(new RewardData(CommonUtils.StringToInt(id), CommonUtils.StringToInt(count)));
        }

        return rewards;
    }

    /// <summary>The server writes "none" for a text that is not there.</summary>
    public static bool IsEmptyString(this string? text) => string.IsNullOrEmpty(text) || text == "none";
}

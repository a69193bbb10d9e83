using System.Globalization;
using System.Numerics;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;
using Quillo.Protocol;
using Color = Microsoft.Xna.Framework.Color;

namespace Quillo.Game.UI.Rewards;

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

    /// <summary>The number in a text, or 0.</summary>
    public static uint StringToUInt(string? text) => text.ToUInt();

    /// <summary>Items like "1001,50;1002,5".</summary>
    public static List<ItemData> StringToAwards(string? text)
    {
        if (text is not null)
            return [.. text.Split(';').Select(ItemData.Parse)];
        DebugUtil.LogError("StringToAwards was given no text.");
        return [];
    }

    /// <summary>What a mail gives; nothing when that is neither a currency nor an item.</summary>
    public static ItemData RewardsToAward(Mail.Types.Reward reward) =>
        reward.RewardType is "cur" or "item" ? new ItemData((int)reward.RewardId, (int)reward.RewardValue) : default;

    /// <summary>A color like "FF8000"; white for a text that is none, black for none at all.</summary>
    public static Color StringToColor(string? text)
    {
        if (text is null)
            return Color.Black;
        return int.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var color)
            ? new Color((byte)(color >> 16), (byte)(color >> 8), (byte)color)
            : Color.White;
    }

    /// <summary>Three numbers in tenths, like "15,0,-20" for (1.5, 0, -2).</summary>
    public static Vector3 StringToVector3(string? text) => StringToVector3Test2(text, cultureName: "") / 10;

    /// <summary>Three numbers as they stand there.</summary>
    /// <param name="text">With commas between them.</param>
    /// <param name="cultureName">How they are written, such as "en-US"; empty for the usual.</param>
    public static Vector3 StringToVector3Test2(string? text, string cultureName)
    {
        var culture = CultureInfo.GetCultureInfo(cultureName);
        if (text?.Split(',') is [var x, var y, var z, ..]
            && float.TryParse(x, culture, out var a) && float.TryParse(y, culture, out var b) && float.TryParse(z, culture, out var c))
        {
            return new Vector3(a, b, c);
        }

        DebugUtil.LogError("'{0}' is no place.", text);
        return Vector3.Zero;
    }

    /// <summary>A place, a turn about the three axes and an angle of view, like "0,0,-100;0,900,0;55".</summary>
    public static bool ParsePosAndRot(string? text, out Vector3 position, out Vector3 eulerAngles, out float fieldOfView)
    {
        (position, eulerAngles, fieldOfView) = (Vector3.One, Vector3.Zero, 55);
        if (text?.Split(';') is not [var place, var turn, var view] || !float.TryParse(view, CultureInfo.InvariantCulture, out var angle))
            return false;
        (position, eulerAngles, fieldOfView) = (StringToVector3(place), StringToVector3(turn), angle);
        return true;
    }
}

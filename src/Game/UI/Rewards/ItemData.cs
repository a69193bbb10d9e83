using Quillo.Engine;
using Quillo.Game.UI.Common;

namespace Quillo.Game.UI.Rewards;

/// <summary>So much of a resource, such as the price of a sofa.</summary>
public readonly record struct ItemData(int Id, int Count)
{
    /// <summary>Reads a text like "1004,3".</summary>
    public static ItemData Parse(string text)
    {
        var fields = text.Split(',');
        if (fields.Length < 2)
            Stage.Current.Log.Error($"'{text}' is no item: a count is missing.");
        return new ItemData(CommonUtils.StringToInt(fields[0]), CommonUtils.StringToInt(fields.ElementAtOrDefault(1)));
    }
}

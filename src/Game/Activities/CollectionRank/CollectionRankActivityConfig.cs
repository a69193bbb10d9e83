using System.Globalization;
using System.Text.Json.Serialization;
using Quillo.Engine;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>For whom the race opens, what counts in it, and what it pays.</summary>
public sealed class CollectionRankActivityConfig
{
    private const float UsualRatio = 0.5f;

    private float? _ratio;

    public IReadOnlyList<int> OpenType { get; set; } = [];
    public IReadOnlyList<int> OpenTypeParam { get; set; } = [];
    public CollectionRankCollectionType CollectionType { get; set; }
    public string CollectionParam { get; set; } = "0.5";

    /// <summary>The number of each task's box, as in "1#1#2".</summary>
    public string QuestBox { get; set; } = "";

    /// <summary>What each task asks for, as in "12#20#30".</summary>
    public string QuestNum { get; set; } = "";

    /// <summary>What each task pays, as in "102,200#6,1;101,5".</summary>
    public string QuestReward { get; set; } = "";

    public string RankReward1 { get; set; } = "";
    public string RankReward2 { get; set; } = "";
    public string RankReward3 { get; set; } = "";

    /// <summary>For the places 4 to 10.</summary>
    public string RankReward11 { get; set; } = "";

    /// <summary>The part of their patience that guests must have left to smile.</summary>
    [JsonIgnore]
    public float CollectionSmileRatio => _ratio ??= ReadRatio();

    private float ReadRatio()
    {
        if (float.TryParse(CollectionParam, NumberStyles.Float, CultureInfo.InvariantCulture, out var ratio))
            return ratio;
        Stage.Current.Log.Warn($"The race can't read \"{CollectionParam}\" as the patience for a smile.");
        return UsualRatio;
    }
}

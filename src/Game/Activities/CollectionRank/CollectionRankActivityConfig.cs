using System.Globalization;
using System.Text.Json.Serialization;
using Quillo.Engine;
using Quillo.Game.Data;

namespace Quillo.Game.Activities.CollectionRank;

/// <summary>For whom the race opens, what counts in it, and what it pays.</summary>
public sealed class CollectionRankActivityConfig : IEventRule
{
    private const float UsualRatio = 0.5f;

    private float? _ratio;

    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];
    public CollectionRankCollectionType CollectionType { get; set; }
    public string CollectionParam { get; set; } = "0.5";

    public string QuestBox { get; set; } = "";
    public string QuestNum { get; set; } = "";
    [Rewards] public string QuestReward { get; set; } = "";

    [Rewards] public string RankReward1 { get; set; } = "";
    [Rewards] public string RankReward2 { get; set; } = "";
    [Rewards] public string RankReward3 { get; set; } = "";

    /// <summary>For the places 4 to 10.</summary>
    [Rewards] public string RankReward11 { get; set; } = "";

    /// <summary>The part of their patience that guests must have left to smile.</summary>
    [JsonIgnore]
    public float CollectionSmileRatio => _ratio ??= ReadRatio();

    /// <summary>The number of each task's box.</summary>
    [JsonIgnore]
    public IReadOnlyList<int> Boxes => field ??= ReadNumbers(QuestBox);

    /// <summary>What each task asks for.</summary>
    [JsonIgnore]
    public IReadOnlyList<int> Targets => field ??= ReadNumbers(QuestNum);

    /// <summary>What each task pays.</summary>
    [JsonIgnore]
    public IReadOnlyList<string> Rewards => field ??= QuestReward.Split(';');

    /// <summary>What is no number counts as 0.</summary>
    private static int[] ReadNumbers(string list) => list.Length == 0 ? []
        : [.. list.Split('#').Select(static part => int.TryParse(part, CultureInfo.InvariantCulture, out var number) ? number : 0)];

    private float ReadRatio()
    {
        if (float.TryParse(CollectionParam, NumberStyles.Float, CultureInfo.InvariantCulture, out var ratio))
            return ratio;
        Stage.Current.Log.Warn($"The race can't read \"{CollectionParam}\" as the patience for a smile.");
        return UsualRatio;
    }
}

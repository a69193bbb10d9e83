namespace Quillo.Game.Data.Common.Bonus;

/// <summary>A counter with up to three star levels.</summary>
public sealed class AchievementConfig
{
    public int Id { get; set; }
    [AwardKind] public int Type { get; set; }
    [Text] public string Title { get; set; } = "";
    [Text] public string Desc { get; set; } = "";

    /// <summary>What each star level asks for.</summary>
    public IReadOnlyList<int> DescArg1 { get; set; } = [];

    /// <summary>A boost, a combo level or food ids, by type.</summary>
    [Boost(When = "Type=0")] public string Arg1 { get; set; } = "";

    /// <summary>As many entries as there are star levels.</summary>
    public IReadOnlyList<int> Targets { get; set; } = [];

    public IReadOnlyList<int> CoinSteps { get; set; } = [];

    /// <summary>Gems shown for each star level.</summary>
    public IReadOnlyList<int> DiamondSteps { get; set; } = [];

    public string Translation { get; set; } = "";
    public string AchievementIcon { get; set; } = "";

    /// <summary>Gallery cards handed over by the three star levels; below 1 for none.</summary>
    [Card] public int CardId1 { get; set; }

    [Card] public int CardId2 { get; set; }
    [Card] public int CardId3 { get; set; }

    /// <summary>What the star level that hands over a card asks for; null when none does.</summary>
    public int? FindTarget(int cardId)
    {
        var level = Array.IndexOf([CardId1, CardId2, CardId3], cardId);
        return level >= 0 && level < Targets.Count ? Targets[level] : null;
    }
}

using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Host;

/// <summary>The score and outcome of one run of a level.</summary>
public sealed class LevelResult
{
    public LevelResult(LevelCollection levelCollection)
    {
        LevelCollection = levelCollection;
        UseSuperCookBoost = IsChosen(BoostTypeEnum.E_SupperCook);
        UseDoubleCoinBoost = IsChosen(BoostTypeEnum.E_DoubleProfit);
        UseInstantBoost = IsChosen(BoostTypeEnum.E_InstantCook);
        UseAddComboTimeBoost = IsChosen(BoostTypeEnum.E_AddComboTime);
    }

    public LevelCollection LevelCollection { get; }

    /// <summary>A mistake that ends the level.</summary>
    public GameFailedTypeEnum TriggeredFailedType { get; set; }

    /// <summary>Nothing burns.</summary>
    public bool UseSuperCookBoost { get; set; }

    public bool UseDoubleCoinBoost { get; set; }

    /// <summary>Everything is cooked at once.</summary>
    public bool UseInstantBoost { get; set; }

    public bool UseAddComboTimeBoost { get; set; }

    /// <summary>What was gathered for events, by the name of their kind.</summary>
    public Dictionary<string, int> CurrentActivityCount { get; } = [];

    private bool IsChosen(BoostTypeEnum boost) =>
        LevelCollection.BoostIds.Contains(boost) || LevelCollection.FreeBoostIds.Contains(boost);
}

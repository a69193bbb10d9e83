
namespace Quillo.Game.Analytics;

/// <summary>What is reported about one run of a level.</summary>
public sealed class LevelInfo
{
    /// <summary>"entry", or "retry" for another try after a failure.</summary>
    public string EnterMode { get; set; } = "";

    public long LevelStartTime { get; set; }

    public long LevelEndTime { get; set; }

    /// <summary>The event's own number for levels of events.</summary>
    public int LevelId { get; set; }

    public int MapId { get; set; }

    /// <summary>The level holds keys.</summary>
    public bool KeyLevel { get; set; }

    public string LevelMode { get; set; } = "";

    public string LevelRequirement { get; set; } = "";

    public int LevelTime { get; set; }

    /// <summary>"pass", "fail" or "quit".</summary>
    public string LevelResult { get; set; } = "";

    public string FailReason { get; set; } = "";

    /// <summary>How often the level was entered.</summary>
    public int EnterTime { get; set; }

    public int LevelScore { get; set; }

    public int Coin { get; set; }

    public int ComboScore { get; set; }

    public int Tips { get; set; }

    public int ComboMax { get; set; }

    public uint ComboBreakTimes { get; set; }

    public int CustomerOrder { get; set; }

    public int CustomerComplete { get; set; }

    /// <summary>The patience that served guests had left on average, 0 to 1.</summary>
    public float CustomerPatience { get; set; }

    public int FoodOrder { get; set; }

    public int FoodComplete { get; set; }

    public int FoodThrow { get; set; }

    public int FoodBurn { get; set; }

    public int UpgradeFood { get; set; }

    public int UpgradeKitchenware { get; set; }

    /// <summary>Boosts used: from the player's stock, chosen at the start, or earned with a video.</summary>
    public Dictionary<int, int> Boosts { get; } = [];

    public Dictionary<int, int> VideoBoosts { get; } = [];

    /// <summary>A video was on offer beside the button that started the level.</summary>
    public bool BoostStartShowAd { get; set; }

    /// <summary>The same beside the button that starts a lost level over.</summary>
    public bool BoostRetryShowAd { get; set; }

    /// <summary>The video was watched.</summary>
    public bool BoostUseAd { get; set; }

    /// <summary>What it paid.</summary>
    public int BoostIdAd { get; set; }

    /// <summary>A long combo wins a spoon in this level.</summary>
    public bool ComboMaster { get; set; }

    /// <summary>The chest that the next spoon brings closer.</summary>
    public int ComboMasterStage { get; set; }

    /// <summary>A boost that an event gave.</summary>
    public int WinStreakBoost { get; set; }
}

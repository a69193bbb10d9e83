using System.Globalization;
using System.Text.Json.Serialization;

namespace Quillo.Game.Data.Maps.Levels;

/// <summary>The rules of a level.</summary>
public sealed class CopyConfig
{
    /// <summary>Map × 1000 + cell × 10 + sub-level, which is 1 to 3.</summary>
    public int LevelId { get; set; }

    public string LvName { get; set; } = "";
    public string LvNum { get; set; } = "";
    public string MapId { get; set; } = "";

    /// <summary>Keys granted for winning.</summary>
    public int UnlockFragment { get; set; }

    /// <summary>0 when the guests come in another order each time.</summary>
    public int ShuffleTimeline { get; set; }

    /// <summary>The patience of extra guests, and of all guests when <see cref="PatientTime"/> is empty.</summary>
    public int OverlappedDefaultPatience { get; set; }

    /// <summary>The goal, counted in what <see cref="LevelPassType"/> says.</summary>
    public int LevelPassValue { get; set; }

    /// <summary>Gems granted for winning.</summary>
    public int BonusDiamond { get; set; }

    public int BonusFsStar { get; set; }

    /// <summary>The level is never offered again once it has three stars.</summary>
    public bool InvalidExtraLevel { get; set; }

    /// <summary>0 coins, 1 dishes, 2 happy guests, 3 coins from combos.</summary>
    public int LevelPassType { get; set; }

    /// <summary>Seconds of a timed level, in which guests never run out; 0 when the last guest ends the level.</summary>
    public int TimeOut { get; set; }

    /// <summary>0 none, 1 no food thrown away, 2 none burnt, 3 no guest leaves angry, 4 all three.</summary>
    public int LevelFailType { get; set; }

    /// <summary>Cooker experience granted for winning.</summary>
    public int CookerExp { get; set; }

    /// <summary>The guests at which the next stage of the level begins.</summary>
    public IReadOnlyList<int> PromptLocation { get; set; } = [];

    /// <summary>Patience by stage; the last entry also holds for later stages.</summary>
    public IReadOnlyList<int> PatientTime { get; set; } = [];

    /// <summary>Factor on the gaps between guests, by stage.</summary>
    public IReadOnlyList<float> CustomerGapTime { get; set; } = [];

    /// <summary>The goal is coins, so that all counts that guests pay.</summary>
    [JsonIgnore]
    public bool IsForCoins => LevelPassType == 0;

    /// <summary>The number of the level's cell in its world.</summary>
    [JsonIgnore]
    public int Idx { get; private set; }

    /// <summary>The number of the level's cell in the whole game.</summary>
    [JsonIgnore]
    public int GlobalIdx { get; private set; }

    /// <summary>What players call the level, as in "4-2".</summary>
    [JsonIgnore]
    public string DisplayID { get; private set; } = "";

    [JsonIgnore]
    public int RestaurantId => int.Parse(MapId, CultureInfo.InvariantCulture);

    public void SetIdx(int index, int globalIndex)
    {
        Idx = index;
        GlobalIdx = globalIndex;
        DisplayID = $"{index}-{LevelId % 10}";
    }

    /// <summary>A copy that a challenge may change; the lists stay shared.</summary>
    public CopyConfig Clone() => (CopyConfig)MemberwiseClone();
}

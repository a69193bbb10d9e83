using System.Globalization;
using System.Text.Json.Serialization;
using Quillo.Game.Data;

namespace Quillo.Game.Level.Guides;

/// <summary>A step of a level's guide: what it shows, what it does, and what ends it.</summary>
public sealed class GGStep
{
    public int StepId { get; set; }

    [Row("group")] public int GroupId { get; set; }

    public GGStepActionTypeEnum ActionType { get; set; }

    public string ActionParm1 { get; set; } = "";

    public GGEventTypeEnum FinishType { get; set; }

    /// <summary>What the event must tell of, with commas between several; empty for anything.</summary>
    [Device(When = "FinishType=21,22,45,50"), Food(When = "FinishType=49")]
    public string FinishParm1 { get; set; } = "";

    /// <summary>Seconds after which the step ends in any case, unless it asks for something; 0 for never.</summary>
    public float DelayEndTime { get; set; }

    /// <summary>The desk takes taps as always.</summary>
    public bool FreeClick { get; set; }

    public bool AllowDoubleClick { get; set; }

    public bool HasMask { get; set; }

    /// <summary>Nothing is darkened, but the mask catches taps.</summary>
    public bool IsTransparentMask { get; set; }

    public GGHoleBindTypeEnum HoleBindType { get; set; }

    [Device(When = "HoleBindType=1")] public int HoleBindValue { get; set; }

    /// <summary>Moves the hole from the middle of what it means, to the right and up.</summary>
    public IReadOnlyList<int>? HoleMarginPos { get; set; }

    /// <summary>0 shows what the step means as large as it is.</summary>
    public float HoleRadius { get; set; }

    public bool HasArrow { get; set; }

    /// <summary>The text of what the guide says.</summary>
    [Text] public string DialogKey { get; set; } = "";

    /// <summary>Seconds for which a tap does not end the step yet.</summary>
    public float FixedDuration { get; set; }

    /// <summary>A hand asks for something: the step ends when that is done.</summary>
    [JsonIgnore]
    public bool Asks => HasArrow;

    /// <summary>Something is said or shown; without it, the step only waits for its moment.</summary>
    [JsonIgnore]
    public bool Explains => HasMask || DialogKey.Length > 0;

    /// <summary>Whether something that happened ends the step.</summary>
    public bool EndsWith(GGEventTypeEnum happened, int param) =>
        happened == FinishType
        && (FinishParm1.Length == 0 || FinishParm1.Split(',').Contains(param.ToString(CultureInfo.InvariantCulture)));
}

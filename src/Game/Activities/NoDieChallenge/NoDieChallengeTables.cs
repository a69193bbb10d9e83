using System.Text.Json.Serialization;
using Quillo.Game.Data.Maps.Levels;

namespace Quillo.Game.Activities.NoDieChallenge;

/// <summary>The event's table, as the server sends it. Its levels come with the game, unless the server has others.</summary>
public sealed class NoDieChallengeTables
{
    /// <summary>Where the levels lie that come with the game.</summary>
    public const string LevelsPath = "Configs/Cooking/Trail/levels";

    public IReadOnlyList<NoDieChallengeConfig> ActivityConfig { get; set; } = [];
    public IReadOnlyList<NoDieChallengeLevelConfig> Level { get; set; } = [];
    public IReadOnlyList<TimelineConfig> Timeline { get; set; } = [];

    /// <summary>Upgrade levels by the upgrade's id; "activityLevelId" tells for which level they hold.</summary>
    public IReadOnlyList<Dictionary<string, int>> ActivityUpgrade { get; set; } = [];

    public IReadOnlyList<NoDieChallengeMilestoneConfig> Milestones { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(NoDieChallengeTables))]
public sealed partial class NoDieChallengeJson : JsonSerializerContext;

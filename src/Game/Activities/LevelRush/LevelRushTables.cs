using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>The event's tables, as the server sends them.</summary>
public sealed class LevelRushTables
{
    public IReadOnlyList<LevelRushConfig> Config { get; set; } = [];
    public IReadOnlyList<LevelRushUserGroupConfig> UserGroup { get; set; } = [];
    public IReadOnlyList<LevelRushBoostValueConfig> BoostValue { get; set; } = [];

    /// <summary>The group of a player. The first one is only for whom no other holds.</summary>
    public LevelRushUserGroupConfig? FindGroup(int bank, int level) =>
        UserGroup.Skip(1).Concat(UserGroup.Take(1)).FirstOrDefault(group => group.Holds(bank, level));
}

/// <summary>How they are read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(LevelRushTables))]
internal sealed partial class LevelRushJson : JsonSerializerContext;

using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>The event's table, as the server sends it.</summary>
public sealed class WeeklyBundleTables
{
    public IReadOnlyList<WeeklyBundleConfig> NormalConfig { get; set; } = [];
    public IReadOnlyList<WeeklyBundleRewardsConfig> RewardsConfig { get; set; } = [];
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(WeeklyBundleTables))]
internal sealed partial class WeeklyBundleJson : JsonSerializerContext;

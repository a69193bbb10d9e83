using System.Text.Json.Serialization;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The event's table, as the server sends it. What is left out stays as it was.</summary>
public sealed class PiggyBankTables
{
    public IReadOnlyList<UserGroupConfig>? UserGroup { get; set; }
    public IReadOnlyList<PiggyListConfig>? PiggyList { get; set; }
    public required IReadOnlyList<PiggyBankActivityConfig> ActivityConfig { get; set; }
}

/// <summary>How it is read.</summary>
[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true, RespectNullableAnnotations = true)]
[JsonSerializable(typeof(PiggyBankTables))]
internal sealed partial class PiggyBankJson : JsonSerializerContext;

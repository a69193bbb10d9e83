using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Game.Data.Common;
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Store.Sales;

/// <summary>Reads the prizes of a wheel, which the server sends as a text.</summary>
internal static partial class StoreSaleSpins
{
    /// <summary>As many slices as the wheel has.</summary>
    public const int Slices = 10;

    /// <summary>The prizes by their ids; none when the wheel could not show or give them.</summary>
    public static IReadOnlyDictionary<int, StoreSaleBuyGetSpinSpinConfig> Read(string config)
    {
        try
        {
            var prizes = JsonSerializer.Deserialize(config, SpinsJson.Default.Wheel)?.Spin ?? [];
            if (IsWhole(prizes))
                return prizes.ToDictionary(static prize => prize.Id);
            DebugUtil.LogError("The prizes of the wheel are not 1 to N, or not in the table of rewards.");
        }
        catch (JsonException failure)
        {
            DebugUtil.LogError("The prizes of the wheel can't be read: {0}", failure.Message);
        }

        return new Dictionary<int, StoreSaleBuyGetSpinSpinConfig>();
    }

    private static bool IsWhole(IReadOnlyList<StoreSaleBuyGetSpinSpinConfig> prizes) =>
        prizes.Count >= Slices
        && prizes.Select(static prize => prize.Id).Order().SequenceEqual(Enumerable.Range(1, prizes.Count))
        && prizes.All(static prize =>
            prize is { Value: > 0, Weight: >= 0 } && Manager<GameConfigManager>.Instance.GetRewardConfigById(prize.Type) is not null);

    private sealed record Wheel([property: JsonPropertyName("spin")] List<StoreSaleBuyGetSpinSpinConfig>? Spin);

    [JsonSerializable(typeof(Wheel))]
    private sealed partial class SpinsJson : JsonSerializerContext;
}

using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Worlds;

namespace Quillo.Game.UI.Common;

/// <summary>Which round and which world a level belongs to.</summary>
public static partial class CommonUtils
{
    private static IReadOnlyList<RoundConfig> Rounds => Manager<GameConfigManager>.Instance.RoundConfigs;

    /// <summary>Reads the first and last level of a round.</summary>
    public static LevelRegion GetStartAndEndValue(string levelRegion) => LevelRegion.Parse(levelRegion);

    /// <summary>The round of a level, or 0.</summary>
    public static int GetRoundIdByLevelId(int levelId) => GetRoundIdAndConfigByLevelId(levelId).Id;

    public static (int Id, RoundConfig? Config) GetRoundIdAndConfigByLevelId(int levelId)
    {
        var round = Rounds.FirstOrDefault(round => GetStartAndEndValue(round.LevelRegion).Contains(levelId));
        return (round?.Id ?? 0, round);
    }

    /// <summary>The last round that begins at or before a level, whether or not the level is still in it; or 0.</summary>
    public static int DebugGetRoundIdByLevelId(int levelId) =>
        Rounds.LastOrDefault(round => GetStartAndEndValue(round.LevelRegion).Start <= levelId)?.Id ?? 0;

    public static int GetFirstLevelIdInRound(int roundId) =>
        GetStartAndEndValue(Manager<GameConfigManager>.Instance.GetRoundConfigById(roundId)!.LevelRegion).Start;

    /// <summary>The world of a round, or 0.</summary>
    public static int GetWorldIdByRoundId(int roundId) =>
        Manager<GameConfigManager>.Instance.GetRoundConfigById(roundId)?.WorldId ?? 0;

    /// <summary>The world of a restaurant, or 0.</summary>
    public static int GetWorldIdByMapId(int mapId) =>
        Manager<WorldConfigManager>.Instance.WorldConfigs.FirstOrDefault(world => world.MapConfigMap.ContainsKey(mapId))?.WorldId ?? 0;

    /// <summary>The level with which a world begins; 0 for a world without any.</summary>
    public static int GetFirstLevelIdInWorld(int worldId) =>
        Rounds.Where(round => round.WorldId == worldId && !round.IsFs).MinBy(static round => round.Id) is { } first ? GetStartAndEndValue(first.LevelRegion).Start : 0;

    public static int GetFirstRoundIdInWorld(int worldId) =>
        Rounds.Where(round => round.WorldId == worldId).Min(round => round.Id);

    /// <summary>The keys that the player can win in a world; the Food Street has its own.</summary>
    public static int KeysProducedInWorld(int worldId) => KeysProducedInWorld(worldId, Progress.IsInFoodStreet);

    /// <summary>The keys that open a world: all that the main restaurants of the worlds before it hide, wherever the player is.</summary>
    public static int KeysProducedBeforeWorld(int worldId) =>
        Enumerable.Range(1, Math.Max(0, worldId - 1)).Sum(static world => KeysProducedInWorld(world, isFoodStreet: false));

    public static bool HasClaimedWorldProgressReward(int worldId, int rewardIndex) =>
        Save.WorldProgressReward.TryGetValue($"{worldId}", out var claimed) && claimed >= rewardIndex;

    /// <summary>Claiming a lower reward opens the higher ones again.</summary>
    public static void ClaimWorldProgressReward(int worldId, int rewardIndex) =>
        Save.WorldProgressReward[$"{worldId}"] = rewardIndex;

    private static int KeysProducedInWorld(int worldId, bool isFoodStreet) =>
        Rounds.Where(round => round.WorldId == worldId && round.IsFs == isFoodStreet).Sum(static round => round.UnlockFragmentCount);
}

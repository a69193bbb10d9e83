using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Worlds;
using Quillo.Game.UI.Common;

namespace Quillo.Game.World.Restaurants;

/// <summary>
/// How many levels of a world are won for the first, the second and the third star. Each star that is complete earns a
/// reward, one after the other.
/// </summary>
public sealed class WorldProgress
{
    private readonly int[] _won;

    /// <param name="wconfig">The world's row.</param>
    public WorldProgress(WorldConfig wconfig)
    {
        WorldID = wconfig.WorldId;
        TotalLevelAmount = wconfig.MaxLevelAmount;
        var won = wconfig.MapConfigs.Where(static map => !map.IsFs)
            .SelectMany(map => Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(map.MapId)?.CopyConfigs ?? [])
            .Where(level => CommonUtils.IsPassedLevel(level.LevelId))
            .ToLookup(level => CommonUtils.GetSubLevelFromLevelId(level.LevelId));
        _won = [won[1].Count(), won[2].Count(), won[3].Count()];
    }

    public int WorldID { get; }

    public bool IsUnlock => Manager<ClientMgr>.Instance.WorldIdMax >= WorldID;

    /// <summary>The levels of each star.</summary>
    public int TotalLevelAmount { get; }

    public int OneStarAmount => _won[0];

    public int TwoStarAmount => _won[1];

    public int ThreeStarAmount => _won[2];

    /// <summary>The star whose reward comes next, or -1 when the player has all three.</summary>
    public int GetCurrStarStep() =>
        Enumerable.Range(1, _won.Length).Where(star => !IsComplete(star) || !IsClaimed(star)).FirstOrDefault(-1);

    public bool CanCliamReward() => GetCurrStarStep() is > 0 and var star && IsComplete(star) && !IsClaimed(star);

    private bool IsComplete(int star) => _won[star - 1] >= TotalLevelAmount;

    private bool IsClaimed(int star) => CommonUtils.HasClaimedWorldProgressReward(WorldID, star);
}

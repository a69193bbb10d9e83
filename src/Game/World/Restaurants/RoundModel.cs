using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Maps;

namespace Quillo.Game.World.Restaurants;

/// <summary>A run of level cells that opens at once, for the keys of the round before it.</summary>
public sealed class RoundModel
{
    private const int LevelsInCell = 3;

    private readonly LevelRegion _region;

    /// <param name="config">Its row.</param>
    /// <param name="startIdx">The place of its first cell on the road.</param>
    /// <param name="allKeysRecord">The keys in all rounds before it.</param>
    public RoundModel(RoundConfig config, int startIdx, int allKeysRecord)
    {
        StaticData = config;
        AllKeysRecord = allKeysRecord;
        _region = LevelRegion.Parse(config.LevelRegion);
        ThisRoundState = ReadState();
        var map = Manager<MapConfigManager>.Instance.MapConfigDict.GetValueOrDefault(config.MapId);
        Levels =
        [
            .. (map?.CopyConfigs ?? [])
                .Where(level => _region.Contains(level.LevelId))
                .Select(level => map!.GetCopyConfig(level.LevelId) ?? level)
                .Chunk(LevelsInCell)
                .Where(cell => cell.Length == LevelsInCell)
                .Select((cell, index) => new LevelModel(this, cell, startIdx + index)),
        ];
    }

    public RoundConfig StaticData { get; }

    public RoundState ThisRoundState { get; private set; }

    public IReadOnlyList<LevelModel> Levels { get; }

    public RoundModel? PreRound { get; private set; }

    public RoundModel? NextRound { get; private set; }

    public int AllKeysRecord { get; }

    /// <summary>The keys found so far on its road: in its town, or in its restaurant of the Food Street.</summary>
    public int KeysFound => StaticData.IsFs ? KeyModel.FoundInStreet(StaticData.MapId) : KeyModel.FoundInTown(StaticData.WorldId);

    public int KeysProduced => StaticData.UnlockFragmentCount;

    public int KeysCost => PreRound?.KeysProduced ?? 0;

    internal int FirstLevelId => _region.Start;

    public void Link(RoundModel? preModel, RoundModel? nextModel)
    {
        PreRound = preModel;
        NextRound = nextModel;
    }

    public void UpdateFromStorage()
    {
        ThisRoundState = ReadState();
        foreach (var level in Levels)
            level.UpdateFromStorage(ThisRoundState);
    }

    public void RefreshStaticDataByDynamicLevel()
    {
        foreach (var level in Levels)
            level.RefreshStaticDataByDynamicLevel();
    }

    private RoundState ReadState()
    {
        var client = Manager<ClientMgr>.Instance;
        var highest = StaticData.IsFs
            ? client.GetFSMaxRoundIdByMapId(StaticData.MapId)
            : client.MainMaxRoundId;
        if (StaticData.Id <= highest)
            return RoundState.Unlock;
        return StaticData.Id == highest + 1 ? RoundState.NextUnlock : RoundState.Locked;
    }
}

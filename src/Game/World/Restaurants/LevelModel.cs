using Quillo.Game.Data;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.UI.Common;

namespace Quillo.Game.World.Restaurants;

/// <summary>
/// A cell of the level list: three levels, each of which earns a star. The cell stands at the level that comes next, or
/// at the third when all are won.
/// </summary>
public sealed class LevelModel
{
    private readonly RoundModel? _round;

    public LevelModel(RoundModel round, IReadOnlyList<CopyConfig> subLevels, int idx)
    {
        _round = round;
        SubLevels = subLevels;
        StaticData = subLevels[0];
        Idx = idx;
        UpdateFromStorage(round.ThisRoundState);
    }

    /// <summary>Stands for a level that an event plays outside the list.</summary>
    public LevelModel(CopyConfig level)
    {
        SubLevels = [level];
        StaticData = level;
        LevelState = LevelState.Normal;
    }

    /// <summary>Stands for the gate to another world at the end of a list. All keys of the worlds before it open it.</summary>
    /// <param name="nextWorldId">The world.</param>
    /// <param name="firstLevelId">The level with which it begins.</param>
    public LevelModel(int nextWorldId, int firstLevelId)
    {
        NextWorldId = nextWorldId;
        StaticData.LevelId = firstLevelId;
        LevelState = LevelState.KeyBox;
    }

    /// <summary>The level at which the cell stands; one without rules for a gate.</summary>
    public CopyConfig StaticData { get; private set; } = new();

    public IReadOnlyList<CopyConfig> SubLevels { get; private set; } = [];

    public LevelState LevelState { get; internal set; }

    public KeyState KeyState { get; private set; }

    public int FirstLevelIdInThisRound => _round?.FirstLevelId ?? 0;

    /// <summary>The place of the cell on its road, from 1.</summary>
    public int Idx { get; }

    /// <summary>The world behind a gate, or -1.</summary>
    public int NextWorldId { get; } = -1;

    /// <summary>What opening the cell's round costs.</summary>
    public int KeysCost => _round?.KeysCost ?? 0;

    /// <summary>The keys in all rounds before the cell's, or before a gate.</summary>
    public int AllKeysRecord => _round?.AllKeysRecord ?? CommonUtils.KeysProducedBeforeWorld(NextWorldId);

    /// <summary>How many of those are found, wherever the player is.</summary>
    public int KeysFound => _round?.KeysFound ?? KeyModel.TotalKeyCount;

    /// <summary>It is a box or a gate, the player has all keys for it, and the restaurant behind it is finished.</summary>
    public bool CanOpen => LevelState == LevelState.KeyBox
        && (_round is { StaticData.IsFs: true } || CommonUtils.GetMapIdByLevelId(StaticData.LevelId) <= CookingDataUtils.GetMaxOpenMapId())
        && (_round is null ? KeysFound >= AllKeysRecord : KeyModel.PlayerKeys >= KeysCost);

    /// <param name="idx">0 to 2.</param>
    public CopyConfig GetSublevelConfig(int idx) => SubLevels[idx];

    public bool IsTargetLevelModel(int targetLevelId) => SubLevels.Any(level => level.LevelId == targetLevelId);

    public void UpdateFromStorage(RoundState rstate)
    {
        if (rstate == RoundState.Unlock)
        {
            Open();
            return;
        }

        var isKeyBox = rstate == RoundState.NextUnlock && SubLevels[0].LevelId == FirstLevelIdInThisRound;
        Set(0, isKeyBox ? LevelState.KeyBox : LevelState.Hide, KeyState.Hide);
    }

    /// <summary>Levels may be made easier or harder for this player.</summary>
    public void RefreshStaticDataByDynamicLevel()
    {
        SubLevels = [.. SubLevels.Select(level => CommonUtils.GetLevelCfgByLevelId(level.LevelId) ?? level)];
        StaticData = SubLevels.First(level => level.LevelId == StaticData.LevelId);
    }

    private void Open()
    {
        var stars = SubLevels.TakeWhile(level => CommonUtils.IsPassedLevel(level.LevelId)).Count();
        if (stars == 0)
        {
            var isReached = IsReached() || CommonUtils.HasLevelResult(SubLevels[0].LevelId);
            Set(0, isReached ? LevelState.Normal : LevelState.Locked, isReached ? KeyState.Normal : KeyState.Hide);
            return;
        }

        var hasKey = stars == SubLevels.Count || SubLevels.Take(stars).Any(level => level.UnlockFragment > 0);
        Set(Math.Min(stars, SubLevels.Count - 1), LevelState.Normal + stars, hasKey ? KeyState.Get : KeyState.Normal);
        if (!CommonUtils.IsReunlockLevel(StaticData.LevelId))
            return;
        LevelState = LevelState.Reunlock;
        KeyState = KeyState.Get;
    }

    /// <summary>The player works on the cell, or on one behind it: cells are also added to kitchens that players know.</summary>
    private bool IsReached()
    {
        var client = Manager<ClientMgr>.Instance;
        var current = _round is { StaticData: { IsFs: true, MapId: var mapId } } ? client.GetFSCurrentLevelIdByMapId(mapId) : client.MainCurrentLevelId;
        return SubLevels[0].LevelId <= current;
    }

    private void Set(int subLevel, LevelState levelState, KeyState keyState)
    {
        StaticData = SubLevels[subLevel];
        LevelState = levelState;
        KeyState = keyState;
    }
}

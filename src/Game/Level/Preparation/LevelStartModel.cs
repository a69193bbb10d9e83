using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.UI.Common;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Preparation;

/// <summary>What a level asks of the player, and the boosts for it, at the time when its panel opens.</summary>
public sealed class LevelStartModel(LevelModel level, LevelStartModelType modelType)
{
    private static readonly BoostTypeEnum[] StartBoosts =
        [BoostTypeEnum.E_SupperCook, BoostTypeEnum.E_DoubleProfit, BoostTypeEnum.E_InstantCook, BoostTypeEnum.E_AddComboTime];

    public LevelModel TheLevelModel { get; } = level;

    /// <summary>The rules of the level.</summary>
    public CopyConfig Row { get; } = level.StaticData;

    public int LevelIdx { get; } = level.Idx;

    /// <summary>1 to 3.</summary>
    public int SubLevelIdx { get; } = CommonUtils.GetSubLevelFromLevelId(level.StaticData.LevelId);

    public LevelPassType ThePassType => (LevelPassType)Row.LevelPassType;

    /// <summary>The amount to reach.</summary>
    public int LevelPassValue => Row.LevelPassValue;

    public FailedType TheFailedType => (FailedType)Row.LevelFailType;

    public GlobalLimitType TheGlobalLimitType => Row.TimeOut > 0 ? GlobalLimitType.TimeOut : GlobalLimitType.PeopleNum;

    public IReadOnlyList<BoostModel> Boosts { get; } =
    [
        .. StartBoosts.Select(boost =>
            new BoostModel(Manager<GameConfigManager>.Instance.BoostConfigs.First(row => row.Id == (int)boost), level.StaticData, modelType)),
    ];

    public LevelStartModelType ModelType { get; } = modelType;
}

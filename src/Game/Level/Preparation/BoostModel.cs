using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Activities;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Level.Preparation;

/// <summary>A boost with which a level can begin, as it stands for the player.</summary>
public sealed class BoostModel
{
    private readonly CopyConfig _level;

    public BoostModel(BoostConfig config, CopyConfig level, LevelStartModelType modelType)
    {
        StaticData = config;
        _level = level;
        Refresh(modelType);
    }

    public BoostConfig StaticData { get; }

    public BoostTypeEnum TheBoostType => (BoostTypeEnum)StaticData.Id;

    public BoostState TheBoostState { get; private set; }

    public int Count { get; private set; }

    /// <summary>
    /// Whether a boost changes anything in a level. The Food Street pays the same whatever guests pay, which helps there only
    /// towards a goal of coins.
    /// </summary>
    public static bool IsUseful(BoostTypeEnum boost, CopyConfig level) =>
        boost != BoostTypeEnum.E_DoubleProfit || level.IsForCoins || !Manager<FSModel>.Instance.IsInFSHome;

    /// <summary>Whether a boost suits a level. In challenges the player is to find out.</summary>
    public static bool IsRecommend(BoostTypeEnum boost, LevelStartModel model)
    {
        if (model.ModelType is LevelStartModelType.Challenge or LevelStartModelType.Over)
            return false;
        if (model.TheFailedType == FailedType.Scorch)
            return boost == BoostTypeEnum.E_SupperCook;
        return boost switch
        {
            BoostTypeEnum.E_DoubleProfit => model is { ThePassType: LevelPassType.Coin, TheGlobalLimitType: GlobalLimitType.PeopleNum },
            BoostTypeEnum.E_InstantCook => model.ThePassType == LevelPassType.Like,
            BoostTypeEnum.E_AddComboTime => model is { ThePassType: LevelPassType.Coin, TheGlobalLimitType: GlobalLimitType.TimeOut },
            _ => false,
        };
    }

    public void Refresh(LevelStartModelType modelType)
    {
        Count = Manager<StoreUIModel>.Instance.BoostCount(StaticData.Id);
        TheBoostState = !StaticData.IsUnlock ? BoostState.Locked
            : modelType == LevelStartModelType.Over || !IsUseful(TheBoostType, _level) ? BoostState.Useless
            : modelType == LevelStartModelType.Normal && IsGiven() ? BoostState.Unlimited
            : Count < 1 ? BoostState.NeedBuy
            : BoostState.Enough;
    }

    private bool IsGiven() => ActivityUtils.GetActivedBuffs().Contains(TheBoostType);
}

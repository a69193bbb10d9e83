using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Host;

/// <summary>
/// Knows whether more guests, more time or a mistake undone could still bring the goal, and the goal something. Nobody is offered
/// help that can't help.
/// </summary>
internal static class SecondChance
{
    /// <summary>Whether the boosts that the player has could still win a lost level. Whoever has none may buy one.</summary>
    public static bool CanWin(LevelCollection level) =>
        ActivityUtils.IsWorthWinning(level) && MostOfMore(level, CountStock(level)) >= Missing(level);

    /// <summary>Whether a video could. It undoes a mistake like a boost, but brings only a part of the guests or the time.</summary>
    public static bool CanVideoWin(LevelCollection level) => HasMistake(level)
        ? CanWin(level)
        : ActivityUtils.IsWorthWinning(level) && MostOfMore(level, boosts: 1, BoostEffects.VideoShare) >= Missing(level);

    /// <summary>How many boosts with more guests or more time it takes at least, besides the one that undoes a mistake.</summary>
    public static int CountNeeded(LevelCollection level)
    {
        var missing = Missing(level);
        return Enumerable.Range(0, CountStock(level) + 1).FirstOrDefault(boosts => MostOfMore(level, boosts) >= missing);
    }

    /// <summary>The boost that lets a level go on whose goal was missed.</summary>
    public static BoostTypeEnum BoostForMore(LevelCollection level) =>
        level.CopyConfig.TimeOut < 1 ? BoostTypeEnum.E_AddCustomer : BoostTypeEnum.E_AddTime;

    private static bool HasMistake(LevelCollection level) => level.LevelResult.TriggeredFailedType != GameFailedTypeEnum.E_None;

    /// <summary>How many of these boosts could be used. Behind a mistake, only those count that the player has already.</summary>
    private static int CountStock(LevelCollection level)
    {
        var boost = BoostForMore(level);
        var owned = GameHelper.CheckIsBoostUnlock(level, boost) ? GameHelper.GetBoostCount(boost) : 0;
        return HasMistake(level) ? owned : Math.Max(1, owned);
    }

    /// <summary>What the goal lacks when a mistake is undone and all goes well from then on.</summary>
    private static int Missing(LevelCollection level)
    {
        var result = level.LevelResult;
        if (!HasMistake(level))
            return result.NeedScore - result.CurrentScore;

        // An endless evening has no goal but to go on.
        return result.IsEndless ? 0 : result.NeedScore - result.CurrentScore - MostOfRest(level);
    }

    private static int MostOfMore(LevelCollection level, int boosts, int share = 1)
    {
        if (boosts < 1)
            return 0;
        var boost = BoostForMore(level);
        return boost == BoostTypeEnum.E_AddCustomer
            ? boosts * GameCommonConst.C_AddCustomerCountOnce / share * MostForOne(level)
            : MostIn(level, boosts * level.BoostConfigs.First(row => row.Id == (int)boost).Duration / share);
    }

    /// <summary>What the guests and the time bring that a mistake has left over.</summary>
    private static int MostOfRest(LevelCollection level) => level.CopyConfig.TimeOut < 1
        ? level.CustomerMgr.GetOpenOrders().Sum(order => MostFor(order, level))
        : MostIn(level, level.CopyConfig.TimeOut - level.SceneFsmGame.SceneTotalElapseTime);

    private static int MostIn(LevelCollection level, float seconds)
    {
        var gap = Math.Max(1, level.TimelineConfig.Infos.Select(static order => order.Time).DefaultIfEmpty().Average());
        return (GameCommonConst.C_MaxCustomerCount + (int)(seconds / gap)) * MostForOne(level);
    }

    private static int MostForOne(LevelCollection level) =>
        level.TimelineConfig.Infos.Select(order => MostFor(order, level)).DefaultIfEmpty().Max();

    /// <summary>What a quick cook gets for an order in a long combo.</summary>
    private static int MostFor(TimelineCustomerInfo order, LevelCollection level)
    {
        var combos = order.Foods.Count * GameHelper.GetComboReward(level, level.GetLastComboConfig().ComboCount);
        return level.LevelResult.PassType switch
        {
            GamePassTypeEnum.E_Dish => order.Foods.Count,
            GamePassTypeEnum.E_Happy => 1,
            GamePassTypeEnum.E_ComboCoin => combos,
            _ => combos + CoinsFor(order, level),
        };
    }

    private static int CoinsFor(TimelineCustomerInfo order, LevelCollection level)
    {
        var price = order.Foods.Sum(food => FoodHelper.GetFoodPrice(level, food));
        return (level.LevelResult.UseDoubleCoinBoost ? 2 : 1) * (price + GameHelper.GetTip(price, patience: 1));
    }
}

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

    /// <summary>How many boosts with more guests or more time a quick cook needs, besides the one that undoes a mistake.</summary>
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
        var boost = BoostForMore(level);
        if (boost == BoostTypeEnum.E_AddTime)
            return boosts < 1 ? 0 : MostIn(level, boosts * level.BoostConfigs.First(row => row.Id == (int)boost).Duration / share);

        // Where the guests come in a fixed order, each boost brings the first ones again.
        var guests = GameCommonConst.C_AddCustomerCountOnce / share;
        var orders = level.TimelineConfig.Infos;
        return MostFor(level, level.CopyConfig.ShuffleTimeline == 0 ? orders : [.. orders.Take(guests)], boosts * guests);
    }

    /// <summary>What the guests and the time bring that a mistake has left over.</summary>
    private static int MostOfRest(LevelCollection level)
    {
        if (level.CopyConfig.TimeOut > 0)
            return MostIn(level, level.CopyConfig.TimeOut - level.SceneFsmGame.SceneTotalElapseTime);
        TimelineCustomerInfo[] orders = [.. level.CustomerMgr.GetOpenOrders()];
        return MostFor(level, orders, orders.Length);
    }

    private static int MostIn(LevelCollection level, float seconds)
    {
        var orders = level.TimelineConfig.Infos;
        var gap = Math.Max(1, orders.Select(static order => order.Time).DefaultIfEmpty().Average());
        return MostFor(level, orders, GameCommonConst.C_MaxCustomerCount + (int)(seconds / gap));
    }

    /// <summary>
    /// What a quick cook gets from so many guests with orders like these, in a single combo. Whoever counted on the largest orders
    /// would mostly pay for nothing.
    /// </summary>
    private static int MostFor(LevelCollection level, IReadOnlyList<TimelineCustomerInfo> orders, int guests)
    {
        if (orders.Count == 0)
            return 0;
        var dishes = orders.Sum(static order => order.Foods.Count) * guests / orders.Count;
        var combos = Enumerable.Range(1, dishes).Sum(count => GameHelper.GetComboReward(level, count));
        return level.LevelResult.PassType switch
        {
            GamePassTypeEnum.E_Dish => dishes,
            GamePassTypeEnum.E_Happy => guests,
            GamePassTypeEnum.E_ComboCoin => combos,
            _ => combos + (orders.Sum(order => CoinsFor(order, level)) * guests / orders.Count),
        };
    }

    private static int CoinsFor(TimelineCustomerInfo order, LevelCollection level)
    {
        var price = order.Foods.Sum(food => FoodHelper.GetFoodPrice(level, food));
        return (level.LevelResult.UseDoubleCoinBoost ? 2 : 1) * (price + GameHelper.GetTip(price, patience: 1));
    }
}

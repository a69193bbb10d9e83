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
    /// <summary>Seconds in which a quick cook serves a dish, devices that must be cleaned first included.</summary>
    private const float SecondsForDish = 2.5f;

    /// <summary>Dishes that a quick cook serves one right after another, even when all devices are empty at first.</summary>
    private const int SureCombo = 3;

    /// <summary>The part of their patience that guests have left when a quick cook serves them.</summary>
    private const float SurePatience = 0.5f;

    /// <summary>So many guests would want as much as the average of the level.</summary>
    private const int SurelyAverage = 2 * GameCommonConst.C_AddCustomerCountOnce;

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

    /// <summary>What so many boosts bring. Each is used when the guests of the one before have gone.</summary>
    private static int MostOfMore(LevelCollection level, int boosts, int share = 1)
    {
        var boost = BoostForMore(level);
        if (boost == BoostTypeEnum.E_AddTime)
            return boosts * MostIn(level, level.BoostConfigs.First(row => row.Id == (int)boost).Duration / share);

        // Where the guests come in a fixed order, each boost brings the first ones again. Else those may come who want little, and the
        // fewer come, the likelier it is.
        var guests = GameCommonConst.C_AddCustomerCountOnce / share;
        var orders = level.TimelineConfig.Infos;
        return boosts * MostFor(level, level.CopyConfig.ShuffleTimeline == 0
            ? [.. orders.OrderBy(order => CoinsFor(order, level)).Take((orders.Count * guests / SurelyAverage) + 1)]
            : [.. orders.Take(guests)], guests);
    }

    /// <summary>What the guests and the time bring that a mistake has left over.</summary>
    private static int MostOfRest(LevelCollection level)
    {
        if (level.CopyConfig.TimeOut > 0)
            return MostIn(level, level.CopyConfig.TimeOut - level.SceneFsmGame.SceneTotalElapseTime);
        TimelineCustomerInfo[] orders = [.. level.CustomerMgr.GetOpenOrders()];
        return MostFor(level, orders, orders.Length);
    }

    /// <summary>There are always more guests than the cook has time for.</summary>
    private static int MostIn(LevelCollection level, float seconds)
    {
        var orders = level.TimelineConfig.Infos;
        return MostFor(level, orders, (int)(seconds / SecondsForDish) * orders.Count / Math.Max(1, orders.Sum(static order => order.Foods.Count)));
    }

    /// <summary>
    /// What a quick cook surely gets from so many guests with orders like these. Whoever counted on the best that can happen would
    /// mostly pay for nothing.
    /// </summary>
    private static int MostFor(LevelCollection level, IReadOnlyList<TimelineCustomerInfo> orders, int guests)
    {
        if (orders.Count == 0)
            return 0;
        var dishes = orders.Sum(static order => order.Foods.Count) * guests / orders.Count;
        var combos = Enumerable.Range(0, dishes).Sum(dish => GameHelper.GetComboReward(level, (dish % SureCombo) + 1));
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
        return (level.LevelResult.UseDoubleCoinBoost ? 2 : 1) * (price + GameHelper.GetTip(price, SurePatience));
    }
}

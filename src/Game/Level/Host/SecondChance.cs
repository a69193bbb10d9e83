using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Host;

/// <summary>
/// Decides whether help is offered after a lost level: more guests, more time, or a mistake undone. It must bring the goal, and the
/// goal something. What help brings is counted low, as a quick cook gets it even from guests who want little: whoever counts on luck
/// mostly pays for nothing.
/// </summary>
internal static class SecondChance
{
    /// <summary>Seconds in which a quick cook serves a dish, devices that must be cleaned first included.</summary>
    private const float SecondsForDish = 2.5f;

    /// <summary>Dishes that a quick cook serves one right after another, even when all devices are empty at first.</summary>
    private const int SureCombo = 3;

    /// <summary>The part of their patience that guests have left when a quick cook serves them.</summary>
    private const float SurePatience = 0.5f;

    /// <summary>Whether the boosts that the player has could still win a lost level. Whoever has none may buy one.</summary>
    public static bool CanWin(LevelCollection level) =>
        ActivityUtils.IsWorthWinning(level) && (CountNeeded(level) <= CountStock(level) || IsUsingSeveral(level));

    /// <summary>Whether a video could. It undoes a mistake like a boost, but brings only a part of the guests or the time.</summary>
    public static bool CanVideoWin(LevelCollection level) => HasMistake(level)
        ? CanWin(level)
        : ActivityUtils.IsWorthWinning(level) && MostOfMore(level, boosts: 1, BoostEffects.VideoShare) >= Missing(level);

    /// <summary>How many boosts with more guests or more time a quick cook needs, besides the one that undoes a mistake.</summary>
    public static int CountNeeded(LevelCollection level) =>
        (int)MathF.Ceiling(Math.Max(0, Missing(level)) / (float)Math.Max(1, MostOfMore(level, boosts: 1)));

    /// <summary>The boost that lets a level go on whose goal was missed.</summary>
    public static BoostTypeEnum BoostForMore(LevelCollection level) =>
        level.CopyConfig.TimeOut < 1 ? BoostTypeEnum.E_AddCustomer : BoostTypeEnum.E_AddTime;

    private static bool HasMistake(LevelCollection level) => level.LevelResult.TriggeredFailedType != GameFailedTypeEnum.E_None;

    /// <summary>
    /// Whoever has begun to save the level is offered the boosts that are left, however little the last one brought. The window says
    /// how many it takes now.
    /// </summary>
    private static bool IsUsingSeveral(LevelCollection level) =>
        level.LevelResult.HasGoneOn && !HasMistake(level) && CountOwned(level) > 0;

    private static int CountOwned(LevelCollection level)
    {
        var boost = BoostForMore(level);
        return GameHelper.CheckIsBoostUnlock(level, boost) ? GameHelper.GetBoostCount(boost) : 0;
    }

    /// <summary>How many of these boosts could be used. Behind a mistake, only those count that the player has already.</summary>
    private static int CountStock(LevelCollection level) => HasMistake(level) ? CountOwned(level) : Math.Max(1, CountOwned(level));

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
    private static int MostOfMore(LevelCollection level, int boosts, int share = 1) => boosts * (level.CopyConfig.TimeOut < 1
        ? MostOfGuests(level, GameCommonConst.C_AddCustomerCountOnce / share)
        : MostIn(level, level.BoostConfigs.First(static row => row.Id == (int)BoostTypeEnum.E_AddTime).Duration / share));

    /// <summary>What the guests and the time bring that a mistake has left over.</summary>
    private static int MostOfRest(LevelCollection level) => level.CopyConfig.TimeOut < 1
        ? MostOfOrders(level, [.. level.CustomerMgr.GetOpenOrders()])
        : MostIn(level, Math.Max(0, level.CopyConfig.TimeOut - level.SceneFsmGame.SceneTotalElapseTime));

    /// <summary>There are always more guests than the cook has time for.</summary>
    private static int MostIn(LevelCollection level, float seconds)
    {
        var orders = level.TimelineConfig.Infos;
        var dishesEach = orders.Average(static order => order.Foods.Count);
        return MostOfGuests(level, (int)(seconds / SecondsForDish / dishesEach));
    }

    /// <summary>What so many new guests bring. Where they come in a fixed order, they are the first ones of the level again.</summary>
    private static int MostOfGuests(LevelCollection level, int count)
    {
        var orders = level.TimelineConfig.Infos;
        return MostOfOrders(level, level.CopyConfig.ShuffleTimeline == 0 ? DrawLow(level, count) : [.. orders.Take(count)]);
    }

    /// <summary>Orders as they come when chance is against the cook. The more are drawn, the nearer they are to the average.</summary>
    private static List<TimelineCustomerInfo> DrawLow(LevelCollection level, int count)
    {
        var orders = level.TimelineConfig.Infos.OrderBy(order => CoinsFor(order, level)).ToList();
        return [.. Enumerable.Range(0, count).Select(guest => orders[guest * orders.Count / (count + 1)])];
    }

    private static int MostOfOrders(LevelCollection level, IReadOnlyCollection<TimelineCustomerInfo> orders)
    {
        var dishes = orders.Sum(static order => order.Foods.Count);
        var combos = Enumerable.Range(0, dishes).Sum(dish => GameHelper.GetComboReward(level, (dish % SureCombo) + 1));
        return level.LevelResult.PassType switch
        {
            GamePassTypeEnum.E_Dish => dishes,
            GamePassTypeEnum.E_Happy => orders.Count,
            GamePassTypeEnum.E_ComboCoin => combos,
            _ => combos + orders.Sum(order => CoinsFor(order, level)),
        };
    }

    private static int CoinsFor(TimelineCustomerInfo order, LevelCollection level)
    {
        var price = order.Foods.Sum(food => FoodHelper.GetFoodPrice(level, food));
        return (level.LevelResult.UseDoubleCoinBoost ? 2 : 1) * (price + GameHelper.GetTip(price, SurePatience));
    }
}

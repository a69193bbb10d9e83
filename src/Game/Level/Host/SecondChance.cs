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
    /// <param name="level">It has ended without success.</param>
    /// <param name="share">A video gives only this part of what a boost gives.</param>
    public static bool CanWin(LevelCollection level, int share = 1)
    {
        if (!ActivityUtils.IsWorthWinning(level))
            return false;
        var result = level.LevelResult;
        if (result.TriggeredFailedType == GameFailedTypeEnum.E_None)
            return result.CurrentScore + MostOfMore(level, share) >= result.NeedScore;

        // An endless evening has no goal but to go on.
        return result.IsEndless || result.CurrentScore + MostOfRest(level) >= result.NeedScore;
    }

    private static int MostOfMore(LevelCollection level, int share) => level.CopyConfig.TimeOut < 1
        ? GameCommonConst.C_AddCustomerCountOnce / share * MostForOne(level)
        : MostIn(level, level.BoostConfigs.First(static row => row.Id == (int)BoostTypeEnum.E_AddTime).Duration / share);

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

using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Maps.Levels;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Rules;

namespace Quillo.Game.Level.Host;

/// <summary>
/// Knows whether more guests or more time could still bring a goal that was missed. Nobody is offered help that can't help.
/// </summary>
internal static class SecondChance
{
    /// <param name="level">It has ended without success.</param>
    /// <param name="share">A video gives only this part of what a boost gives.</param>
    public static bool CanWin(LevelCollection level, int share = 1)
    {
        var result = level.LevelResult;
        if (result.TriggeredFailedType != GameFailedTypeEnum.E_None)
            return true;
        var orders = level.TimelineConfig.Infos;
        var best = orders.Select(order => MostFor(order, level)).DefaultIfEmpty().Max();
        return result.CurrentScore + (best * GuestsFor(level, share)) >= result.NeedScore;
    }

    private static int GuestsFor(LevelCollection level, int share)
    {
        if (level.CopyConfig.TimeOut < 1)
            return GameCommonConst.C_AddCustomerCountOnce / share;
        var seconds = level.BoostConfigs.First(static row => row.Id == (int)BoostTypeEnum.E_AddTime).Duration / share;
        var gap = Math.Max(1, level.TimelineConfig.Infos.Select(static order => order.Time).DefaultIfEmpty().Average());
        return GameCommonConst.C_MaxCustomerCount + (int)(seconds / gap);
    }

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
        var tip = (int)MathF.Ceiling(GameCommonConst.C_TipRatio * price);
        return (level.LevelResult.UseDoubleCoinBoost ? 2 : 1) * (price + tip);
    }
}

using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Events;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;
using Quillo.Game.Store;

namespace Quillo.Game.Level.Host;

/// <summary>What a boost does in a running level, whether taken from the player's stock or earned with a video.</summary>
internal sealed class BoostEffects(MyTinyGame game, LevelCollection level)
{
    /// <summary>A video gives this part of what a paid boost gives.</summary>
    public const int VideoShare = 3;

    private static LevelInfo Info => Manager<GameBIManager>.Instance.LevelInfo;

    /// <summary>Pays for a boost and uses it. When it can't be paid for, the level stays as it is.</summary>
    public void Use(BoostTypeEnum boost)
    {
        if (boost is BoostTypeEnum.E_SmallFood or BoostTypeEnum.E_BigFood)
        {
            UseTreat(boost);
            return;
        }

        if (!GoesOn(boost) || !Pay(boost))
            return;
        GoOn(boost, share: 1);
        Count(Info.Boosts, boost);
    }

    /// <summary>Uses a boost that was earned.</summary>
    public void UseEarned(BoostTypeEnum boost)
    {
        if (!GoesOn(boost))
            return;
        GoOn(boost, VideoShare);
        Manager<EventDispatcher>.Instance.DispatchEvent(new UseItemEvent((int)boost));
        Count(Info.VideoBoosts, boost);
    }

    /// <summary>The boosts that bring back a level which has ended.</summary>
    private static bool GoesOn(BoostTypeEnum boost) =>
        boost is BoostTypeEnum.E_AddCustomer or BoostTypeEnum.E_AddTime or BoostTypeEnum.E_Resurgence;

    private static void Count(Dictionary<int, int> boosts, BoostTypeEnum boost) =>
        boosts[(int)boost] = boosts.GetValueOrDefault((int)boost) + 1;

    private bool Pay(BoostTypeEnum boost) =>
        Manager<StoreUIModel>.Instance.UseBoost((int)boost, 1, level.ReasonOf(ItemChangeReason.PlayLevel));

    /// <summary>Cakes are paid for only when somebody got one.</summary>
    private void UseTreat(BoostTypeEnum boost)
    {
        var isUsed = boost == BoostTypeEnum.E_SmallFood ? level.CustomerMgr.TryUseSmallFood() : level.CustomerMgr.UseBigFood();
        if (isUsed)
        {
            Pay(boost);
            Count(Info.Boosts, boost);
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.boost_used);
        }

        level.GameUICtr.RefreshFoodBoostUI();
    }

    private void GoOn(BoostTypeEnum boost, int share)
    {
        switch (boost)
        {
            case BoostTypeEnum.E_AddCustomer:
                level.CustomerMgr.AddMoreCustomer(GameCommonConst.C_AddCustomerCountOnce / share);
                break;
            case BoostTypeEnum.E_AddTime:
                var seconds = level.BoostConfigs.First(row => row.Id == (int)boost).Duration / share;
                game.SceneTotalElapseTime = Math.Max(0, game.SceneTotalElapseTime - seconds);
                break;
            case BoostTypeEnum.E_Resurgence when level.LevelResult.TriggeredFailedType == GameFailedTypeEnum.E_Leave:
                level.CustomerMgr.ResetPatienceByBoost();
                break;
            case BoostTypeEnum.E_Resurgence when level.LevelResult.TriggeredFailedType == GameFailedTypeEnum.E_Burnt:
                level.DeskCtr.ResetBurntCookComponentByBoost();
                break;
        }

        level.DeskCtr.ClearWaste();
        level.CustomerMgr.RenewTreats();
        level.LevelResult.OnUseBoost(boost);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.boost_used);

        // Otherwise the level would never notice its next end.
        level.GameUICtr.IsGameEnd = false;
        game.Resume();
    }
}

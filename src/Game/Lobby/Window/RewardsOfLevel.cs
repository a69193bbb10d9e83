using System.Numerics;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.Effects;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Window;

/// <summary>The rewards of a level, which fly from the way to the restaurants to their counters when the player comes home.</summary>
internal sealed class RewardsOfLevel(EnterWorldParm parm)
{
    private const float UsualSeconds = 1.2f;
    private const float SecondsOnTheWay = 0.7f;

    /// <summary>Whoever wants the next level is in a hurry.</summary>
    public float Seconds => parm.RecommendLevel ? SecondsOnTheWay : UsualSeconds;

    private static RewardType StreetReward => FSCurrencyUtils.Current switch
    {
        ResourceId.FsCrepe => RewardType.FsCrepe,
        ResourceId.FsBento => RewardType.FsBento,
        _ => RewardType.FsStar,
    };

    /// <summary>Each flies once; false when there are none.</summary>
    public bool Fly(Vector2 from)
    {
        var hasFlown = Fly(RewardType.Gem, parm.RewardDiamond, from) | Fly(RewardType.Star, parm.RewardStar, from);
        parm.RewardDiamond = parm.RewardStar = 0;
        if (!Manager<ClientMgr>.Instance.IsInFoodStreet)
        {
            hasFlown |= Fly(RewardType.Coin, parm.RewardCoins, from);
            parm.RewardCoins = 0;
        }

        hasFlown |= Fly(StreetReward, parm.RewardFSCurrency, from);
        parm.RewardFSCurrency = 0;
        return hasFlown;
    }

    private bool Fly(RewardType type, int amount, Vector2 from)
    {
        if (amount < 1)
            return false;
        Manager<EffectManager>.Instance.FlyReward(type, amount, from, Seconds);
        return true;
    }
}

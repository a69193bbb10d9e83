using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Social;

/// <summary>Lets rewards, which the player holds already, fly out of a window to the counters, which come up above it.</summary>
internal static class RewardFlight
{
    public const float Seconds = 0.9f;

    public static void Begin() => CurrencyUtils.Receive(showEnergy: true, showCoin: true, showDiamond: true);

    public static void Fly(RewardsConfig? reward, int amount, SceneObject from)
    {
        if (reward is not null)
            Manager<EffectManager>.Instance.FlyReward(reward.Id, amount, from.Transform.Position, Seconds);
    }

    public static void End() => CurrencyUtils.EndReceiving();
}

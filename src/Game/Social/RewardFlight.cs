using Quillo.Engine.Objects;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Social;

/// <summary>Lets rewards, which the player holds already, fly out of a window to the counters, which come up above it.</summary>
internal static class RewardFlight
{
    public const float Seconds = 0.9f;

    public static void Begin()
    {
        CurrencyUtils.Show(showEnergy: true, showCoin: true, showDiamond: true);
        CurrencyUtils.SetButtonEnabled(false);
        if (CurrencyUtils.InsUi is { } bar)
            Manager<UIManager>.Instance.Root.SetCanvasOrder(bar);
    }

    public static void Fly(RewardsConfig? reward, int amount, SceneObject from)
    {
        if (reward is not null)
            Manager<EffectManager>.Instance.FlyReward(reward.Id, amount, from.Transform.Position, Seconds);
    }

    public static void End()
    {
        CurrencyUtils.SetButtonEnabled(true);

        // The map has no counters, and nobody else would put them away there.
        if (IHomeWindow.Opened is null)
            CurrencyUtils.Close(destroy: true);
    }
}

using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.UI.Effects;

/// <summary>
/// Keeps the counters of the wallets in step with rewards that are still flying to them: what is on its way does not
/// count yet. When nothing flies any more, each counter shows what its wallet holds.
/// </summary>
public sealed class RewardCounters
{
    private readonly Dictionary<RewardType, int> _flying = [];

    /// <summary>A reward sets off: its counter falls back.</summary>
    public void HoldBack(RewardType type, int amount)
    {
        Set(type, _flying.GetValueOrDefault(type) + amount);
        Tell(type, 0);
    }

    /// <summary>It has landed: the counter rolls up.</summary>
    public void LetGo(RewardType type, int amount)
    {
        Set(type, Math.Max(0, _flying.GetValueOrDefault(type) - amount));
        Tell(type, amount);
    }

    /// <summary>What the counter of a wallet shows now.</summary>
    public int Shown(RewardType type) => Math.Max(0, CommonUtils.GetHeld(type) - _flying.GetValueOrDefault(type));

    /// <summary>Unlimited energy counts in seconds; its clock starts to show when it has landed.</summary>
    private void Set(RewardType type, int flying)
    {
        _flying[type] = flying;
        if (type == RewardType.InfinityEnergy)
            Manager<EnergyModel>.Instance.UnlimitedDelayShowTime = flying * 1000;
        else if (type == RewardType.FsInfinityEnergy)
            Manager<FSEnergyModel>.Instance.UnlimitedDelayShowTime = flying * 1000;
    }

    private void Tell(RewardType type, int change)
    {
        WalletChangedEvent? changed = type switch
        {
            RewardType.Gem => new DiamondChangedEventd(Shown(type), change),
            RewardType.Coin => new CoinChangedEvent(Shown(type), change, disEvent: true) { IsLanding = true },
            RewardType.Energy => new EnergyChangedEvent(Manager<EnergyModel>.Instance.IsEnergyUnlimited, Shown(type), change),
            RewardType.Star => new StarChangedEvent(Shown(type), change),
            RewardType.FsEnergy => new FSEnergyChangedEvent(Manager<FSEnergyModel>.Instance.IsEnergyUnlimited, Shown(type), change),
            RewardType.FsStar => new FSStarChangedEvent(Shown(type), change),
            RewardType.FsCrepe => new FSCrepeChangedEvent(Shown(type), change),
            RewardType.FsBento => new FSBentoChangedEvent(Shown(type), change),
            _ => null,
        };
        Manager<EventDispatcher>.Instance.DispatchEvent(changed);
    }
}

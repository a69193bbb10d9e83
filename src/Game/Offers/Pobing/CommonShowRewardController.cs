using Quillo.Game.Store.Packs;

namespace Quillo.Game.Offers.Pobing;

/// <summary>The ice bursts, and the goods slide out.</summary>
public sealed class CommonShowRewardController : PackRewardController
{
    public const string Path = "Common/CommonShowReward";
}

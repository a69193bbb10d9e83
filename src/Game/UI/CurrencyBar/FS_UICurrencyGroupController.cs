/*
 * Fits the shared currency strip to the Food Street: the overridden members name its energy wallet
 * and reward for the base class, and the star slot shows whichever Food Street currency is
 * current.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.UI;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Events;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;

namespace Quillo.Game.UI.CurrencyBar;

/// <summary>In the Food Street's home: its energy, its money in place of the stars, and gems.</summary>
public sealed class FS_UICurrencyGroupController : UICurrencyGroupBaseController
{
    protected override EnergyWallet Energy => Manager<FSEnergyModel>.Instance;

    protected override RewardType EnergyReward => RewardType.FsEnergy;

    /// <summary>
    /// Stars, crepes and bentos share one slot, so they all fly to the same picture; a type that
    /// the base does not know either gives null, and then nothing flies.
    /// </summary>
    public override Image? ImageOf(RewardType type) => type switch
    {
        RewardType.FsStar or RewardType.FsCrepe or RewardType.FsBento => StarImage,
        RewardType.FsEnergy or RewardType.FsInfinityEnergy => EnergyImage,
        _ => base.ImageOf(type),
    };

    public override void StaticUpdate()
    {
        base.StaticUpdate();
        StarImage.Sprite = GlobalSystem<UserData>.Instance.GetResourceIcon((int)FSCurrencyUtils.Current);
        GetItem<RollingNumber>(StarPart)!.JumpTo(FSCurrencyUtils.CurrencyNumber);
    }

    protected override void PrivateAwake()
    {
        base.PrivateAwake();
        // Energy needs its own handler, because the base draws that counter as a label in Update.
        Object.Hear<FSEnergyChangedEvent>(OnEnergyChanged);
        Object.Hear<FSStarChangedEvent>(FollowStars);
        Object.Hear<FSCrepeChangedEvent>(FollowStars);
        Object.Hear<FSBentoChangedEvent>(FollowStars);
    }

    /// <summary>
    /// A change of 0 jumps to the new number.
    /// </summary>
    private void FollowStars(WalletChangedEvent raised) => Follow(StarPart, "MainUI_Top_coin", raised);
}

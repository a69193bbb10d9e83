using Quillo.Game.Offers;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The piggy bank is full, or new.</summary>
public sealed class CheckAutoOpenPiggyBank : OfferPopMethod
{
    protected override PopAnswer Offer(Action onCloseOver) => Manager<PiggyBankActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}

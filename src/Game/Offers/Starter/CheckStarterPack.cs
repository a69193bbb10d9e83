using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.Starter;

/// <summary>Reminds of the pack for beginners once a day.</summary>
public sealed class CheckStarterPack : OfferPopMethod
{
    public override string Subject => nameof(StarterPackModel);

    protected override PopAnswer Offer(Action onCloseOver) => Manager<StarterPackModel>.Instance.TryOpenDialog(isAuto: true, onCloseOver);
}

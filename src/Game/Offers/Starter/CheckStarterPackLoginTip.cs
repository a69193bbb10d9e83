using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Offers.Starter;

/// <summary>The pack for beginners greets players who have just started the game.</summary>
public sealed class CheckStarterPackLoginTip : OfferPopMethod
{
    public override string Subject => nameof(StarterPackModel);

    protected override PopAnswer Offer(Action onCloseOver) => Manager<StarterPackModel>.Instance.TryOpenDialogWhenLogin(onCloseOver);
}

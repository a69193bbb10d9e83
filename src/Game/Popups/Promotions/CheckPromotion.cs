namespace Quillo.Game.Popups;

/// <summary>Another game, if there is one to tell of.</summary>
public sealed class CheckPromotion : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<PromotionManager>.Instance.TryPopPromotion(callback: onCloseOver);
}

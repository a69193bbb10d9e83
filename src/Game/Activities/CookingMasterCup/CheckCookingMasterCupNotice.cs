using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>Tells once a visit that the cup is held.</summary>
public sealed class CheckCookingMasterCupNotice : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<CookingMasterCupActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}

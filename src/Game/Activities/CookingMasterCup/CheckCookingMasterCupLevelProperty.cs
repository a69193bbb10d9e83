using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>The player comes from a level of the cup and goes on there.</summary>
public sealed class CheckCookingMasterCupLevelProperty : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) =>
        Manager<CookingMasterCupActivityModel>.Instance.CheckActivityCupLevelPropertyPop(onCloseOver);
}

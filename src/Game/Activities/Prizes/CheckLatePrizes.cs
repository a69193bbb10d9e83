using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.Prizes;

/// <summary>Pays what the player has won in events that have ended, and shows it.</summary>
public sealed class CheckLatePrizes : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => LatePrizeController.Open(Manager<LatePrizes>.Instance.Pay(), onCloseOver);
}

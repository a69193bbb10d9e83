using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.Prizes;

/// <summary>Pays what the player has won in events that have ended, and shows it.</summary>
public sealed class CheckLatePrizes : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver)
    {
        IReadOnlyList<LatePrize> prizes = [];
        Manager<StorageManager>.Instance.GiveByItself(() => prizes = Manager<LatePrizes>.Instance.Pay());
        return LatePrizeController.Open(prizes, onCloseOver) ? new PopAnswer(prizes.Count, "opened") : false;
    }
}

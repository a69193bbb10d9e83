using Quillo.Game.Popups;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The piggy bank is full, or new.</summary>
public sealed class CheckAutoOpenPiggyBank : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<PiggyBankActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}

using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.LuckyDraw;

/// <summary>The ride has come, or is waiting for the player.</summary>
public sealed class CheckLuckyDraw : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<LuckyDrawActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}

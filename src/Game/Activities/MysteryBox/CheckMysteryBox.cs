/*
 * Lets the pop-up sequence ask the box event about its notice, and hands on the close callback.
 */
using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>Somebody waits in a box.</summary>
public sealed class CheckMysteryBox : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<MysteryBoxActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}

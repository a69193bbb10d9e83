using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>A delivery has come too late, or its prize has not been seen yet.</summary>
public sealed class CheckLevelRushPopFailed : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<LevelRushActivityModel>.Instance.TryPopEnd(onCloseOver);
}

using Quillo.Game.Popups;

namespace Quillo.Game.Activities.LevelRush;

/// <summary>A delivery has come too late, or a new one begins.</summary>
public sealed class CheckLevelRushPopFailed : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<LevelRushActivityModel>.Instance.CheckActivityNoticePop(onCloseOver);
}

using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Social;

/// <summary>Whoever has signed in before they came home still gets the present for it.</summary>
public sealed class CheckSignInPresent : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => FaceBookSubSystem.TryGivePresent(onCloseOver);
}

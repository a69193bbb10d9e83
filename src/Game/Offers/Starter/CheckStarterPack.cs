using Quillo.Game.Popups;

namespace Quillo.Game.Offers.Starter;

/// <summary>Reminds of the pack for beginners once a day.</summary>
public sealed class CheckStarterPack : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<StarterPackModel>.Instance.TryOpenDialog(isAuto: true, onCloseOver);
}

using Quillo.Game.Popups;

namespace Quillo.Game.Offers.Starter;

/// <summary>The pack for beginners greets who has just started the game.</summary>
public sealed class CheckStarterPackLoginTip : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => Manager<StarterPackModel>.Instance.TryOpenDialogWhenLogin(onCloseOver);
}

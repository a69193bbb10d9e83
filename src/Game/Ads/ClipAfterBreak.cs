using Quillo.Engine.Objects;

namespace Quillo.Game.Ads;

/// <summary>Whoever comes back to the program after a while may see a clip of the street. Windows that lie below all others have it.</summary>
public sealed class ClipAfterBreak : Behaviour, IApplicationListener
{
    public void OnPause(bool paused)
    {
        if (!paused)
            Manager<AdLogicManager>.Instance.TryShowInterstitial(InterstitialEnumeration.E_Background);
    }
}

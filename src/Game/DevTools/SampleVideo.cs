using Quillo.Engine;
using Quillo.Game.Ads;

namespace Quillo.Game.DevTools;

/// <summary>Takes the place of a film while there is no service that has any.</summary>
internal sealed class SampleVideo : IRewardedVideo
{
    private const float Seconds = 0.5f;

    public bool IsReady => true;

    public void Play(Action<bool> ended) => Stage.Current.Tweens.Delay(Seconds, () => ended(true));
}

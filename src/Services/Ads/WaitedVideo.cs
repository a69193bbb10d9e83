using Quillo.Engine;
using Quillo.Game.Ads;

namespace Quillo.Services.Ads;

/// <summary>A film of which nothing is to be seen yet: it ends after a moment, watched to its end.</summary>
public sealed class WaitedVideo : IRewardedVideo
{
    private const float Seconds = 1;

    public bool IsReady => true;

    public void Play(Action<bool> ended) => Stage.Current.Tweens.Delay(Seconds, () => ended(true));
}

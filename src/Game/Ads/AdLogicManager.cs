using Quillo.Engine;

namespace Quillo.Game.Ads;

/// <summary>Decides where videos are offered. Without a service that has some, nowhere.</summary>
public sealed class AdLogicManager
{
    private static IRewardedVideo? Videos => Stage.Current.Services.Find<IRewardedVideo>();

    public bool ShouldShowRV(RewardedVideoPositionEnum position) => Videos is { IsReady: true };

    public void TryShowRewardedVideo(RewardedVideoPositionEnum position, Action<bool> ended)
    {
        if (Videos is { IsReady: true } videos)
            videos.Play(ended);
        else
            ended(false);
    }
}

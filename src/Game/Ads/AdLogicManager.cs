using Quillo.Engine;

namespace Quillo.Game.Ads;

/// <summary>Decides where videos are offered. Without a service that has some, nowhere.</summary>
public sealed class AdLogicManager
{
    private static IRewardedVideo? Videos => Stage.Current.Services.Find<IRewardedVideo>();

    /// <summary>A window of a level's end was left, and the home may show a clip when it is there.</summary>
    public static bool ReturnChooseSceneState { get; set; }

    /// <summary>Whether a video may be offered there now.</summary>
    /// <param name="pos">The place.</param>
    /// <param name="withBI">Report a refusal, as windows do when they decide whether to show the button.</param>
    public bool ShouldShowRV(RewardedVideoPositionEnum pos, bool withBI = false) => Videos is { IsReady: true };

    /// <summary>Plays a video, if it is allowed there now.</summary>
    /// <param name="pos">The place.</param>
    /// <param name="cb">
    /// Told in a later frame whether the player has earned the reward; the text is for details. Not called when no
    /// video was started.
    /// </param>
    /// <returns>Whether a video was started.</returns>
    public bool TryShowRewardedVideo(RewardedVideoPositionEnum pos, Action<bool, string>? cb = null)
    {
        if (Videos is not { IsReady: true } videos)
            return false;
        videos.Play(isRewarded => cb?.Invoke(isRewarded, ""));
        return true;
    }

    /// <summary>Shows a clip that the player did not ask for, if it is allowed there now.</summary>
    public bool TryShowInterstitial(InterstitialEnumeration pos) => false;
}

namespace Quillo.Game.Ads;

/// <summary>Short films that the player watches for a reward.</summary>
public interface IRewardedVideo
{
    bool IsReady { get; }

    /// <param name="ended">Told in a later frame whether the film was watched to its end.</param>
    void Play(Action<bool> ended);
}

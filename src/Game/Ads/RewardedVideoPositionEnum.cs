namespace Quillo.Game.Ads;

/// <summary>Where in the game a video is offered.</summary>
public enum RewardedVideoPositionEnum
{
    E_FinishRoom = 10,
}

using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery.Rewards;

/// <summary>A prize that the player can take.</summary>
/// <param name="RewardState">What it becomes when it is taken.</param>
/// <param name="Config">Its row.</param>
public sealed record GalleryRewardModel(GalleryRewardModel.State RewardState, RewardConfig Config)
{
    public enum State
    {
        TargetNone = 0,

        /// <summary>The player has the prize.</summary>
        Target1Accepted = 1,
    }
}

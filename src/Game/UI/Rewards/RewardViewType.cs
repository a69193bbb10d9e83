namespace Quillo.Game.UI.Rewards;

public enum RewardViewType
{
    Normal = 0,

    /// <summary>With an offer of more for watching a video.</summary>
    Best = 1,
}

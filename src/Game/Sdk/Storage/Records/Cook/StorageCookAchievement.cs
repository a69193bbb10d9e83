using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>One achievement.</summary>
[SaveRecord]
public sealed partial class StorageCookAchievement
{
    public partial int AchievementProgress { get; set; }
    public partial bool AnimationPlayed { get; set; } // the player has seen that the tier is complete
    public partial int CurrentStar { get; set; } // tiers claimed
}

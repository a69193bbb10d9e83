using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Gallery.Tables;

namespace Quillo.Game.Gallery;

/// <summary>How far the player has come towards the cards that are earned.</summary>
public interface IAwardProgress
{
    AchievementConfig? GetConfig(string dataId);

    (int Progress, int Needed) GetProgress(CardConfig card);

    /// <summary>What is to be done for an award, in words.</summary>
    string Describe(AchievementConfig award, int needed);
}

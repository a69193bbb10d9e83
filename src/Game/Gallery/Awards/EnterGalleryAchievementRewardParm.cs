namespace Quillo.Game.Gallery.Awards;

/// <summary>What the window for a card that was won with an achievement needs.</summary>
/// <param name="CardId">The card.</param>
/// <param name="NeedNum">What the achievement asked for.</param>
public sealed record EnterGalleryAchievementRewardParm(int CardId, int NeedNum);

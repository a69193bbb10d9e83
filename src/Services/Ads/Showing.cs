namespace Quillo.Services.Ads;

/// <summary>One clip on the screen, and who wants to know how it goes.</summary>
/// <param name="Film">The name of the clip.</param>
/// <param name="HasReward">The player has been promised something for it.</param>
/// <param name="IsMuted">It is seen, but not heard.</param>
/// <param name="OnEarned">It was watched to the end.</param>
/// <param name="OnHidden">It is gone.</param>
internal sealed record Showing(string Film, bool HasReward, bool IsMuted, Action OnEarned, Action OnHidden);

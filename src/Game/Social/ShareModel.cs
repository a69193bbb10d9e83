using Quillo.Engine;

namespace Quillo.Game.Social;

/// <summary>Lets players tell others what they have done.</summary>
public sealed class ShareModel
{
    private static IShareSheet? Sheet => Stage.Current.Services.Find<IShareSheet>();

    public bool CanShare => Sheet is not null;

    /// <param name="name">The achievement's name in the player's language.</param>
    public void ShareAchievement(string name) => Sheet?.Share(name);
}

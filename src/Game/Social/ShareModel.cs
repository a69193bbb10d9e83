using Quillo.Engine;
using Quillo.Game.Data;

namespace Quillo.Game.Social;

/// <summary>Lets players tell others what they have done.</summary>
public sealed class ShareModel
{
    private static IShareSheet? Sheet => Stage.Current.Services.Find<IShareSheet>();

    public bool CanShare => Sheet is not null;

    /// <param name="name">The achievement's name in the player's language.</param>
    public void ShareAchievement(string name) => Sheet?.Share(name);

    /// <summary>Asks friends to join.</summary>
    public void MessagerInvite() => Sheet?.Share(Manager<LocalizationManager>.Instance.GetLocalizedString("&key.UI_rewardvideo_invite_text"));
}

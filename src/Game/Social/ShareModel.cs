using System.ComponentModel;
using Quillo.Engine;
using Quillo.Game.Data;
using Quillo.Game.UI;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Social;

/// <summary>Lets players tell others what they have done.</summary>
public sealed class ShareModel
{
    private static IShareSheet? Sheet => Stage.Current.Services.Find<IShareSheet>();

    public bool CanShare => Sheet is not null;

    /// <param name="name">The achievement's name in the player's language.</param>
    public void ShareAchievement(string name) => Sheet?.Share(name);

    /// <summary>Tells others of a restaurant that was opened.</summary>
    public void ShareRestaurant(int mapId)
    {
        var texts = Manager<LocalizationManager>.Instance;
        var name = Manager<WorldConfigManager>.Instance.GetWorldMapConfig(mapId)?.MapName ?? "";
        Sheet?.Share(texts.GetLocalizedStringWithFormat("&key.UI_restaurant_share_msg", texts.GetLocalizedString(name)));
    }

    /// <summary>Shows others how nice it is at the player's home.</summary>
    public void ShareImg(byte[] jpeg)
    {
        try
        {
            Sheet?.Share(Manager<LocalizationManager>.Instance.GetLocalizedString("&key.UI_social_invite_share_msg"), jpeg);
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_picture_shared" });
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or Win32Exception)
        {
            Stage.Current.Log.Error($"The picture can't be shared: {error.Message}");
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_picture_not_saved" });
        }
    }

    /// <summary>Asks friends to join.</summary>
    public void MessagerInvite() => Sheet?.Share(Manager<LocalizationManager>.Instance.GetLocalizedString("&key.UI_rewardvideo_invite_text"));
}

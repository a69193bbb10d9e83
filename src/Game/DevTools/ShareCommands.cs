/*
 * Lets a script start the sharing of an achievement, a card, a restaurant, an event or an
 * invitation. The first word picks the case, the words after it say which one, and nearly all the
 * work is left to the share model; the event goes through a helper that names the template and
 * texts itself. As an iterator, Share does nothing, not even refuse a wrong word, until its
 * routine takes the first step.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Activities.ComboMaster;
using Quillo.Game.Sharing;

namespace Quillo.Game.DevTools;

/// <summary>What players show to others, without having reached it.</summary>
internal static class ShareCommands
{
    private static ShareModel Sharing => Manager<ShareModel>.Instance;

    /// <summary>"share restaurant 3": tells others of it.</summary>
    public static IEnumerator<Wait?> Share(DriveContext context, IReadOnlyList<string> arguments)
    {
        switch (DriveContext.Text(arguments, 0))
        {
            case "achievement":
                // An achievement's name may have several words: "share achievement Busy Bee"
                // passes on "Busy Bee", joined by single spaces.
                Sharing.ShareAchievement(string.Join(' ', arguments.Skip(1)));
                break;
            case "card":
                Sharing.ShareGalleryCard(DriveContext.Int(arguments, 1), card: null);
                break;
            case "restaurant":
                Sharing.ShareRestaurant(DriveContext.Int(arguments, 1));
                break;
            case "event":
                ShareActivityDebug();
                break;
            case "invitation":
                Sharing.SystemInvite();
                break;
            default:
                throw new DriveException("what is shared is an achievement, a card, a restaurant, an event or an invitation");
        }

        yield return Wait.Frame;
    }

    /// <summary>The picture of an event as it is drawn, before anything is filled in.</summary>
    private static void ShareActivityDebug() => Sharing.ShareDrawn<ComboMasterShareController>(
        "UI/Cooking/ComboMaster/ComboMasterShare",
        static _ => { },
        "&key.UI_combomaster_title",
        "&key.UI_social_share_combo_master_title",
        "&key.UI_social_share_combo_master_msg");
}

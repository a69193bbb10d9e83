using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sharing;

namespace Quillo.Game.Social.Friends;

/// <summary>What comes of an invitation that the player gets.</summary>
public sealed class InvitationModel
{
    private static StorageCommon Common => Manager<StorageManager>.Instance.GetStorage<StorageCommon>();

    /// <summary>Keeps who has invited the player, and tells the player what it is good for.</summary>
    /// <param name="code">The friend's.</param>
    public void Accept(string code)
    {
        if (!ShareModel.InvitationPays)
        {
            Tell("&key.UI_invited_plain");
            return;
        }

        var counts = CanCount(code);
        if (counts)
            Common.InviteCode = code;
        Tell(counts ? "&key.UI_invited" : "&key.UI_invited_late");
    }

    private static void Tell(string text) => Manager<EventManager>.Instance.Trigger(new ConfirmWindowEvent(text));

    /// <summary>Whoever was invited once stays invited by them. It counts when the player gets far enough, and only once.</summary>
    private static bool CanCount(string code) =>
        (Common.InviteCode.Length == 0 || Common.InviteCode == code)
        && code != ShareModel.InviteCode
        && !Manager<StorageManager>.Instance.GetStorage<StorageCook>().IsSentBeInvited;
}

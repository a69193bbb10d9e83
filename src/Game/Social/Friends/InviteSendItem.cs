using Quillo.Game.Analytics;

namespace Quillo.Game.Social.Friends;

/// <summary>A friend who can be sent energy.</summary>
public sealed class InviteSendItem : InviteItem
{
    protected override void Act()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_SEND);
        Friends.SendGifts([FacebookId]);
    }
}

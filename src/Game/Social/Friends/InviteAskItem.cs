using Quillo.Game.Analytics;

namespace Quillo.Game.Social.Friends;

/// <summary>A friend who can be asked for energy.</summary>
public sealed class InviteAskItem : InviteItem
{
    protected override void Act()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_SOCIAL_ASK);
        Friends.AskGifts([FacebookId]);
    }
}

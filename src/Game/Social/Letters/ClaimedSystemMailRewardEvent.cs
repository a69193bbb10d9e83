using Quillo.Game.Events;

namespace Quillo.Game.Social.Letters;

/// <summary>The player has what lay in a letter, which is gone now.</summary>
public sealed class ClaimedSystemMailRewardEvent(string mailId) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "CLAIMED_SYSTEM_MAIL_REWARD";

    public string MailId { get; } = mailId;
}

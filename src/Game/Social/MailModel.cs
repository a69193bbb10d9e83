namespace Quillo.Game.Social;

/// <summary>The player's letters. There is no mail box yet.</summary>
public sealed class MailModel
{
    /// <summary>Asks the game server for new letters.</summary>
    public void RequestMailList()
    {
    }
}

namespace Quillo.Game.Social.Letters;

/// <summary>The tabs of the mail box.</summary>
public enum MailType
{
    None = 0,

    /// <summary>From the street, by way of the game server.</summary>
    System = 1,

    /// <summary>From neighbours.</summary>
    Friend = 2,
}

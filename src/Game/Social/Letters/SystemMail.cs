using Quillo.Protocol;

namespace Quillo.Game.Social.Letters;

/// <summary>A letter in the mail box.</summary>
/// <param name="Mail">As the game server has sent it.</param>
/// <param name="Order">Its place in the list, from 0.</param>
public sealed record SystemMail(Mail Mail, int Order);

namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The right to read the social account's data has expired, and the player is asked for it again.</summary>
public sealed record ReauthFacebookDataAccessPopEvent;

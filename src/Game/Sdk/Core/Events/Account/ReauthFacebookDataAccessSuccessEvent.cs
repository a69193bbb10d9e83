namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The social account's data can be read again.</summary>
public sealed record ReauthFacebookDataAccessSuccessEvent;

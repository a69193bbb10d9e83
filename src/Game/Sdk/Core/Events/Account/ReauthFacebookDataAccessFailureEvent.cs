namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The social account's data stays closed: there is no friend list.</summary>
public sealed record ReauthFacebookDataAccessFailureEvent;

namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The social account's token could not be renewed.</summary>
public sealed record ReauthFacebookAccessTokenFailureEvent;

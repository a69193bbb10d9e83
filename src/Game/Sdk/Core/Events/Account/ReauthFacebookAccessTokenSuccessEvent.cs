namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The social account's token was renewed.</summary>
public sealed record ReauthFacebookAccessTokenSuccessEvent;

namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The social account wants to be asked for a new token.</summary>
public sealed record ReauthFacebookAccessTokenComfirmEvent;

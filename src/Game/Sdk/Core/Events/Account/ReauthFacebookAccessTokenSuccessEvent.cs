namespace Quillo.Game.Sdk.Core;

/// <summary>The social account's token was renewed.</summary>
public sealed record ReauthFacebookAccessTokenSuccessEvent;

namespace Quillo.Game.Sdk.Core;

/// <summary>The social account wants to be asked for a new token.</summary>
public sealed record ReauthFacebookAccessTokenComfirmEvent;

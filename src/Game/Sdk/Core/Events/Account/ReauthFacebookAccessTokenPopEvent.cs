namespace Quillo.Game.Sdk.Core;

/// <summary>A login has found that the social account's token must be renewed.</summary>
public sealed record ReauthFacebookAccessTokenPopEvent;

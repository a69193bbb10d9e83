namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>A login has found that the social account's token must be renewed.</summary>
public sealed record ReauthFacebookAccessTokenPopEvent;

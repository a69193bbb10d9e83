namespace Quillo.Game.Sdk.Core.Events.Account;

/// <summary>The login has ended because the account was used on another device.</summary>
public sealed record AccountLoginOtherDeviceEvent;

namespace Quillo.Game.Sdk.Core.Events.Services;

/// <summary>Push messages reach this device under an address.</summary>
public sealed record FirebaseInstanceIdReceived(string FirebaseInstanceId);
